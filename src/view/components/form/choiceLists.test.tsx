import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { CheckboxList, RadioList, SwichList } from './choiceLists';

const letters = [
  { id: 'a', label: 'A' },
  { id: 'b', label: 'B' },
  { id: 'c', label: 'C' },
];

test.each([
  ['a new choice takes its place in the list', ['c'], 'A', ['a', 'c']],
  ['a second touch takes it back', ['a', 'c'], 'A', ['c']],
  ['what the list does not know is dropped', ['x', 'b'], 'C', ['b', 'c']],
])('checkboxes: %s', (_, value, touched, reported) => {
  const onChangeValue = jest.fn();
  render(
    <CheckboxList list={letters} value={value} category="days" onChangeValue={onChangeValue} />,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: touched }));
  expect(onChangeValue).toHaveBeenCalledWith('days', reported);
});

test('items that are not shown stay chosen', () => {
  const onChangeValue = jest.fn();
  render(
    <CheckboxList
      list={letters}
      visibleList={letters.slice(0, 1)}
      value={['c']}
      onChangeValue={onChangeValue}
    />,
  );
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChangeValue).toHaveBeenCalledWith(undefined, ['a', 'c']);
});

test('switches work over plain values, zero included', () => {
  const onChangeValue = jest.fn();
  render(<SwichList list={[0, 1, 2]} value={[1]} onChangeValue={onChangeValue} />);
  expect(screen.getByRole('switch', { name: '1' })).toBeChecked();
  fireEvent.press(screen.getByRole('switch', { name: '0' }));
  expect(onChangeValue).toHaveBeenCalledWith(undefined, [0, 1]);
});

test('a number is not its text', () => {
  render(<RadioList list={[{ id: 1, label: '1人' }]} value="1" />);
  expect(screen.getByRole('radio')).not.toBeChecked();
});

test('the chosen radio row reports again, with its item', () => {
  const onChangeValue = jest.fn();
  render(<RadioList list={letters} value="b" category="x" onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByRole('radio', { checked: true }));
  expect(onChangeValue).toHaveBeenCalledWith('x', 'b', letters[1]);
});

test('a disabled list takes no touch, but its own drawing may still choose', () => {
  const onChangeValue = jest.fn();
  const list = (visibleListItem: boolean) => (
    <RadioList
      disabled
      list={letters}
      visibleListItem={visibleListItem}
      onChangeValue={onChangeValue}
      bottom={({ item, onChangeValue: choose }) => <Text onPress={choose}>{`${item.id}!`}</Text>}
    />
  );
  const { rerender } = render(list(true));
  fireEvent.press(screen.getByRole('radio', { name: 'A' }));
  expect(onChangeValue).not.toHaveBeenCalled();
  rerender(list(false));
  expect(screen.queryByText('A')).toBeNull();
  fireEvent.press(screen.getByText('c!'));
  expect(onChangeValue).toHaveBeenCalledWith(undefined, 'c', letters[2]);
});

test('a side of its own replaces the control, and the row still chooses', () => {
  const onChangeValue = jest.fn();
  render(
    <RadioList
      list={letters}
      value="a"
      right={(item, index) => <Text>{`${index}: ${item.id}`}</Text>}
      onChangeValue={onChangeValue}
    />,
  );
  fireEvent.press(screen.getByText('1: b'));
  expect(onChangeValue).toHaveBeenCalledWith(undefined, 'b', letters[1]);
});
