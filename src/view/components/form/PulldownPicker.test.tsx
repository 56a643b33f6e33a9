import { fireEvent, screen } from '@testing-library/react-native';

import { hd } from '../../sizes';
import { PulldownPicker, type PulldownPickerProps } from './PulldownPicker';
import { mount } from '../../testing/mount';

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

test('without a value, confirming untouched sends the first row', () => {
  const { onChangeValue } = draw();
  open();
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 30);
});

test('a row whose value is zero is sent like any other', () => {
  const { onChangeValue } = draw({ value: 30 });
  open();
  turnTo('なし');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 0);
  expect(screen.getByRole('combobox')).toHaveTextContent('30分後');
});

test('turning and then closing sends nothing and is forgotten', () => {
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

test('who is led away from an open wheel finds it as it was turned', async () => {
  const { onChangeValue, leave, comeBack } = draw({ value: 0 });
  open();
  turnTo('1時間後');
  await leave();
  await comeBack();
  expect(middle()).toHaveTextContent('1時間後');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('a new value from outside takes the open wheel with it', () => {
  const { onChangeValue, update } = draw({ value: 30 });
  open();
  turnTo('なし');
  update({ value: 60 });
  expect(middle()).toHaveTextContent('1時間後');
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('the row in the middle counts while the wheel still moves', () => {
  const { onChangeValue } = draw({ value: 30 });
  open();
  fireEvent.scroll(middle(), {
    nativeEvent: { contentOffset: { x: 0, y: hd(44) * 1.8 } },
  });
  confirm();
  expect(onChangeValue).toHaveBeenCalledWith('timer', 60);
});

test('an empty list has nothing to send', () => {
  const { onChangeValue } = draw({ list: [] });
  open();
  confirm();
  expect(onChangeValue).not.toHaveBeenCalled();
  expect(screen.queryByTestId('dialog_close_button')).toBeNull();
});

test('the caller may have a way of its own to choose', () => {
  const onPulldownPress = jest.fn();
  draw({ onPulldownPress });
  open();
  expect(onPulldownPress).toHaveBeenCalled();
  expect(screen.queryByTestId('dialog_close_button')).toBeNull();
});
