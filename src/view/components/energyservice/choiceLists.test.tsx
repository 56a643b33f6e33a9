import { fireEvent, render, screen } from '@testing-library/react-native';

import { CheckboxList, RadioList, type Selection } from './choiceLists';

const items = ['A', 'B', 'C'];

test.each<[string, typeof RadioList, Selection | undefined, string[], Selection]>([
  ['reports a chosen item at its index', RadioList, undefined, ['B'], [null, 'B', null]],
  ['replaces the former choice', RadioList, [null, 'B', null], ['C'], [null, null, 'C']],
  ['keeps a choice that is pressed again', RadioList, undefined, ['B', 'B'], [null, 'B', null]],
  ['adds a checked item', CheckboxList, ['A', null, null], ['C'], ['A', null, 'C']],
  ['removes an item pressed again', CheckboxList, undefined, ['A', 'C', 'A'], [null, null, 'C']],
])('%s', (_, List, initialValue, touches, reported) => {
  const onChangeValue = jest.fn();
  render(<List items={items} initialValue={initialValue} onChangeValue={onChangeValue} />);
  touches.forEach((name) => fireEvent.press(screen.getByLabelText(name)));
  expect(onChangeValue).toHaveBeenCalledTimes(touches.length);
  expect(onChangeValue).toHaveBeenLastCalledWith(reported);
  reported.forEach((answer, index) =>
    expect(screen.getByLabelText(items[index]!)).toHaveProp(
      'accessibilityState',
      expect.objectContaining({ checked: answer !== null }),
    ),
  );
});

test('ignores presses on a disabled list', () => {
  const onChangeValue = jest.fn();
  render(<RadioList disabled items={items} onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByLabelText('A'));
  expect(onChangeValue).not.toHaveBeenCalled();
});
