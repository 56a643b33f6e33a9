import { fireEvent, render, screen } from '@testing-library/react-native';

import { CheckboxList, RadioList, type Selection } from './choiceLists';

const items = ['A', 'B', 'C'];

test.each<[string, typeof RadioList, Selection | undefined, string[], Selection]>([
  ['one answer stands at its place', RadioList, undefined, ['B'], [null, 'B', null]],
  ['another one replaces it', RadioList, [null, 'B', null], ['C'], [null, null, 'C']],
  ['the same one stays', RadioList, undefined, ['B', 'B'], [null, 'B', null]],
  ['ticks add up', CheckboxList, ['A', null, null], ['C'], ['A', null, 'C']],
  ['a second touch takes one back', CheckboxList, undefined, ['A', 'C', 'A'], [null, null, 'C']],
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

test('a disabled list takes no touch', () => {
  const onChangeValue = jest.fn();
  render(<RadioList disabled items={items} onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByLabelText('A'));
  expect(onChangeValue).not.toHaveBeenCalled();
});
