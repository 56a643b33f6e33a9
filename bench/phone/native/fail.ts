import { setImmediate } from 'node:timers';

/** Ends the run with an error, which no code of the app can catch. */
export const fail = (message: string) =>
  void setImmediate(() => {
    throw new Error(message);
  });
