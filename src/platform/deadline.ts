/** It has come too late, or it can't be had at all. */
export class DeadlineError extends Error {}

/**
 * Gives what comes before a moment of the phone's clock, and rejects at that moment. Timers stand
 * still while the phone is put away: the clock has the last word.
 */
export const withDeadline = async <Result>(end: number, work: Promise<Result>): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isOver = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('It takes too long')), end - Date.now());
  });
  try {
    const result = await Promise.race([work, isOver]);
    if (Date.now() >= end) throw new Error('The phone has slept');
    return result;
  } catch (cause) {
    throw new DeadlineError('It has not come in time', { cause });
  } finally {
    clearTimeout(timer);
  }
};
