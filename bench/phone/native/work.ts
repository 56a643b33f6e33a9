import process from 'node:process';

let spent = 0;
let begun: number | undefined;

/** Milliseconds of the processor. A run has one thread, so they are the script's. */
const readProcessor = () => {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
};

/** What the app's own code has taken so far, without all that stands in for the phone. */
export const getSpent = () => spent + (begun === undefined ? 0 : readProcessor() - begun);

/** The only way into the app. Counts what runs now, and what promises let follow at once. */
export const work = <Result>(run: () => Result): Result => {
  if (begun !== undefined) return run();
  begun = readProcessor();
  // A tick that a promise has asked for comes when no promise has anything left to do.
  void Promise.resolve().then(() =>
    process.nextTick(() => {
      spent = getSpent();
      begun = undefined;
    }),
  );
  return run();
};
