import { setTimeout as setRealTimeout } from 'node:timers';

import { act } from '@testing-library/react-native';

import { WAIT_TIMEOUT } from './waitTimeout';

/**
 * Stops the app's timers and its clock, so that no response is too late, however busy the machine
 * is. The test has to end with `jest.useRealTimers()`.
 */
export const stopTimers = () =>
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });

/** Like `until`, while the timers are stopped. */
export const untilWithoutTimers = async (check: () => unknown) => {
  let isOver = false;
  setRealTimeout(() => (isOver = true), WAIT_TIMEOUT).unref();
  while (!check()) {
    if (isOver) throw new Error(`Never came: ${check}`);
    await act(() => new Promise((resolve) => setImmediate(resolve)));
  }
};
