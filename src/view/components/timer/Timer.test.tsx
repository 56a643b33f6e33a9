import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { mount } from '../../testing/mount';
import { Timer } from './Timer';

const NOW = Date.parse('2026-12-23T09:00:00+09:00');

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const draw = (props: ComponentProps<typeof Timer>) => mount(<Timer {...props} />);

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('it counts down and can be stopped', () => {
  const onStopPress = jest.fn();
  draw({ targetTime: NOW + 7_199_999, onStopPress });
  expect(screen.getByText('あと01:59:59')).toBeOnTheScreen();
  pass(1);
  expect(screen.getByText('あと01:59:58')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'エコタイマーを停止' }));
  expect(onStopPress).toHaveBeenCalledTimes(1);
});

test("pauses while its screen isn't focused, then follows the clock, and reports the end once", async () => {
  const onStoppedTimer = jest.fn();
  const { leave, comeBack } = draw({ targetTime: NOW + 5000, onStoppedTimer });
  pass(1);
  await leave();
  pass(8);
  expect(onStoppedTimer).not.toHaveBeenCalled();
  await comeBack();
  expect(screen.getByText('残り00:00:00')).toBeOnTheScreen();
  expect(onStoppedTimer).not.toHaveBeenCalled();
  pass(1);
  expect(onStoppedTimer).toHaveBeenCalledTimes(1);
  await leave();
  await comeBack();
  pass(5);
  expect(onStoppedTimer).toHaveBeenCalledTimes(1);
});

test('reports nothing after it has unmounted', async () => {
  const onStoppedTimer = jest.fn();
  const { rerender, leave, comeBack } = draw({ targetTime: NOW + 1000, onStoppedTimer });
  rerender(<></>);
  pass(5);
  await leave();
  await comeBack();
  pass(5);
  expect(onStoppedTimer).not.toHaveBeenCalled();
});

test('lets the member choose a time before the timer runs', () => {
  const onChangeTimerValue = jest.fn();
  draw({
    timerValue: 'none',
    onChangeTimerValue,
    formatLabel: ({ label }) => `${label}にお知らせ`,
  });
  const field = screen.getByRole('combobox');
  expect(field).toHaveTextContent('設定なしにお知らせ');
  fireEvent.press(field);
  fireEvent.press(screen.getByRole('radio', { name: '30分後' }));
  fireEvent.press(screen.getByTestId('dialog_confirm_button'));
  expect(onChangeTimerValue).toHaveBeenCalledWith(undefined, 1_800_000);
});

test('offers no choice while an appliance runs without a timer', () => {
  draw({ isStarted: true });
  expect(screen.getByText('設定なし')).toBeOnTheScreen();
  expect(screen.queryByRole('combobox')).toBeNull();
});
