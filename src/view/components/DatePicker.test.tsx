import { fireEvent, screen } from '@testing-library/react-native';

import { mount } from '../testing/mount';
import { DatePicker } from './DatePicker.web';

const at = (text: string) => new Date(`${text}+09:00`).getTime();
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('only days within the bounds can be chosen, and the time of day stays', () => {
  const onConfirm = jest.fn();
  mount(
    <DatePicker
      visible
      value={at('2026-12-02T18:40')}
      minimumDate={at('2026-11-29T15:00')}
      maximumDate={at('2026-12-03T09:00')}
      confirmLabel="表示する"
      onConfirm={onConfirm}
      onClose={jest.fn()}
    />,
  );
  expect(screen.getByRole('button', { name: '翌月' })).toBeDisabled();
  expect(screen.getByRole('button', { name: '2026年12月4日' })).toBeDisabled();
  expect(screen.getByRole('button', { name: '2026年12月3日' })).toBeEnabled();
  press('前月');
  expect(screen.getByText('2026年11月')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '前月' })).toBeDisabled();
  press('2026年11月28日');
  press('2026年11月29日');
  press('表示する');
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onConfirm).toHaveBeenCalledWith(at('2026-11-29T18:40'));
});

test('a time is chosen on two wheels, and each keeps the value of the other', () => {
  const onConfirm = jest.fn();
  const onClose = jest.fn();
  mount(
    <DatePicker
      visible
      mode="time"
      value={at('2026-12-02T00:00')}
      onConfirm={onConfirm}
      onClose={onClose}
    />,
  );
  fireEvent.press(screen.getAllByRole('radio', { name: '22' })[0]!);
  fireEvent.press(screen.getAllByRole('radio', { name: '05' })[1]!);
  press('確認');
  expect(onConfirm).toHaveBeenCalledWith(at('2026-12-02T22:05'));
  press('キャンセル');
  expect(onClose).toHaveBeenCalled();
});
