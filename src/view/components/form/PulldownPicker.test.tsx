import { fireEvent, screen } from '@testing-library/react-native';

import { hd } from '../../sizes';
import { mount } from '../../testing/mount';
import { PulldownPicker, type PulldownPickerProps } from './PulldownPicker';

const minutes = [
  { id: 30, label: '30分後' },
  { id: 0, label: 'なし' },
  { id: 60, label: '1時間後' },
];

const draw = (props: PulldownPickerProps<string> = {}) => {
  const onChangeValue = jest.fn();
  const part = (more: PulldownPickerProps<string> = {}) => (
    <PulldownPicker
      list={minutes}
      category="timer"
      placeholder="選んでください"
      onChangeValue={onChangeValue}
      {...props}
      {...more}
    />
  );
  const { rerender, ...member } = mount(part());
  const update = (more: PulldownPickerProps<string>) => rerender(part(more));
  return { ...member, onChangeValue, update };
};

const open = () => fireEvent.press(screen.getByRole('combobox'));
const turnTo = (label: string) => fireEvent.press(screen.getByRole('radio', { name: label }));
const confirm = () => fireEvent.press(screen.getByTestId('dialog_confirm_button'));
const close = () => fireEvent.press(screen.getByTestId('dialog_close_button'));
const middle = () => screen.getByRole('radio', { checked: true });

test.each([
  [null, '選んでください'],
  ['', '選んでください'],
  [0, 'なし'],
  [60, '1時間後'],
  [[0, 30], '30分後, なし'],
  [45, ''],
])('the value %p is shown as "%s"', (value, shown) => {
  draw({ value });
  expect(screen.getByRole('combobox')).toHaveTextContent(shown);
});

test('reports the first row if there is no value and the member confirms without turning the wheel', () => {
  const { onChangeValue } = draw();
  open();
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 30);
});

test("reports a row with the value 0, and goes on showing the caller's value", () => {
  const { onChangeValue } = draw({ value: 30 });
  open();
  turnTo('なし');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 0);
  expect(screen.getByRole('combobox')).toHaveTextContent('30分後');
});

test('reports nothing when the member turns the wheel and cancels, and resets the wheel', () => {
  const { onChangeValue } = draw({ value: 0 });
  open();
  turnTo('1時間後');
  close();
  expect(onChangeValue).not.toHaveBeenCalled();
  open();
  expect(middle()).toHaveTextContent('なし');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 0);
});

test('keeps an open wheel as it was turned when the member leaves the screen and returns', async () => {
  const { onChangeValue, leave, comeBack } = draw({ value: 0 });
  open();
  turnTo('1時間後');
  await leave();
  await comeBack();
  expect(middle()).toHaveTextContent('1時間後');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('turns an open wheel to a new value from the caller', () => {
  const { onChangeValue, update } = draw({ value: 30 });
  open();
  turnTo('なし');
  update({ value: 60 });
  expect(middle()).toHaveTextContent('1時間後');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('reports the row in the middle even if the wheel is still moving', () => {
  const { onChangeValue } = draw({ value: 30 });
  open();
  fireEvent.scroll(middle(), {
    nativeEvent: { contentOffset: { x: 0, y: hd(44) * 1.8 } },
  });
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('reports nothing for an empty list', () => {
  const { onChangeValue } = draw({ list: [] });
  open();
  confirm();
  expect(onChangeValue).not.toHaveBeenCalled();
  expect(screen.queryByTestId('dialog_close_button')).toBeNull();
});

test('calls `onPulldownPress` instead of opening the wheel', () => {
  const onPulldownPress = jest.fn();
  draw({ onPulldownPress });
  open();
  expect(onPulldownPress).toHaveBeenCalled();
  expect(screen.queryByTestId('dialog_close_button')).toBeNull();
});
