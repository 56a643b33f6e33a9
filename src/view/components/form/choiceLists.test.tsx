import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { CheckboxList, RadioList, SwichList } from './choiceLists';

const letters = [
  { id: 'a', label: 'A' },
  { id: 'b', label: 'B' },
  { id: 'c', label: 'C' },
];

test.each([
  ['report a new choice in the order of the list', ['c'], 'A', ['a', 'c']],
  ['remove a choice that is pressed again', ['a', 'c'], 'A', ['c']],
  ['drop values that are not in the list', ['x', 'b'], 'C', ['b', 'c']],
])('checkboxes: %s', (_, value, touched, reported) => {
  const onChangeValue = jest.fn();
  render(
    <CheckboxList list={letters} value={value} category="days" onChangeValue={onChangeValue} />,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: touched }));
  expect(onChangeValue).toHaveBeenCalledWith('days', reported);
});

test('keeps the choice of items that are not shown', () => {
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

test('switches work with plain values, including 0', () => {
  const onChangeValue = jest.fn();
  render(<SwichList list={[0, 1, 2]} value={[1]} onChangeValue={onChangeValue} />);
  expect(screen.getByRole('switch', { name: '1' })).toBeChecked();
  fireEvent.press(screen.getByRole('switch', { name: '0' }));
  expect(onChangeValue).toHaveBeenCalledWith(undefined, [0, 1]);
});

test('distinguishes the number 1 from the text "1"', () => {
  render(<RadioList list={[{ id: 1, label: '1人' }]} value="1" />);
  expect(screen.getByRole('radio')).not.toBeChecked();
});

test('reports the chosen radio item again when it is pressed, with its record', () => {
  const onChangeValue = jest.fn();
  render(<RadioList list={letters} value="b" category="x" onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByRole('radio', { checked: true }));
  expect(onChangeValue).toHaveBeenCalledWith('x', 'b', letters[1]);
});

test('ignores presses on the rows of a disabled list, but not in `bottom`', () => {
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

test('replaces the control by `right`, and a press on the row still chooses it', () => {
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
