import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { ProgressBar, type ProgressBarHandle } from './ProgressBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('fills every second at the speed of the first `start`, stays full, and is emptied by `stop`', () => {
  const bar = createRef<ProgressBarHandle>();
  render(<ProgressBar ref={bar} />);
  const start = (seconds?: number) => act(() => bar.current?.start(seconds));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  const expectPercent = (now: number) =>
    expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now });

  start();
  pass(1);
  expectPercent(33);
  start(10);
  pass(1);
  expectPercent(67);
  pass(5);
  expectPercent(100);
  act(() => bar.current?.stop());
  expectPercent(0);
  start(10);
  pass(1);
  expectPercent(10);
});

test('clears its timer when it unmounts', () => {
  const stopped = jest.spyOn(globalThis, 'clearInterval');
  const started = jest.spyOn(globalThis, 'setInterval');
  const bar = createRef<ProgressBarHandle>();
  const { unmount } = render(<ProgressBar ref={bar} />);
  act(() => bar.current?.start(10));
  unmount();
  expect(started).toHaveBeenCalledTimes(1);
  expect(stopped).toHaveBeenCalledWith(started.mock.results[0]?.value);
});
