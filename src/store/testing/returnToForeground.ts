/** Returns the app to the foreground after an hour in the background. */
export const returnAfterAnHour = () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 60 * 60 * 1000);
  lumadexLevers.appState.set('background');
  clock.mockRestore();
  lumadexLevers.appState.set('active');
};

/** Returns to the foreground at this time. The test has to end with `jest.useRealTimers()`. */
export const wakeAt = (now: Date) => {
  lumadexLevers.appState.set('background');
  jest.useFakeTimers({
    now,
    // Timers stay real, only the date changes.
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'setInterval', 'queueMicrotask'],
  });
  lumadexLevers.appState.set('active');
};
