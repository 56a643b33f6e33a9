/** The phone was put away an hour ago, and is taken up now. */
export const returnAfterAnHour = () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 60 * 60 * 1000);
  lumadexLevers.appState.set('background');
  clock.mockRestore();
  lumadexLevers.appState.set('active');
};

/** The phone was away until then. A test that calls this ends with `jest.useRealTimers()`. */
export const wakeAt = (now: Date) => {
  lumadexLevers.appState.set('background');
  jest.useFakeTimers({
    now,
    // Only the date moves on.
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'setInterval', 'queueMicrotask'],
  });
  lumadexLevers.appState.set('active');
};
