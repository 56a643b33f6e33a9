import { setImmediate } from 'node:timers';

/** Ends the run, wherever in the app it is told. */
export const fail = (message: string) =>
  void setImmediate(() => {
    throw new Error(message);
  });
