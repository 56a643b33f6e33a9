import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ChangeGroup } from './ChangeGroup';

test('starts with `initialIndex`, and shows the next view on each tap, after the last the first', () => {
  const onChangeGroup = jest.fn();
  render(
    <ChangeGroup initialIndex={1} onChangeGroup={onChangeGroup}>
      <Text>予測</Text>
      <Text>現在</Text>
      <Text>先月</Text>
    </ChangeGroup>,
  );
  for (const shown of ['現在', '先月', '予測']) {
    expect(screen.getAllByText(/./)).toHaveLength(1);
    fireEvent.press(screen.getByText(shown));
  }
  expect(onChangeGroup.mock.calls).toEqual([[2], [0], [1]]);
});

test('is disabled with a single view', () => {
  const onChangeGroup = jest.fn();
  render(
    <ChangeGroup onChangeGroup={onChangeGroup}>
      <Text>予測</Text>
    </ChangeGroup>,
  );
  fireEvent.press(screen.getByText('予測'));
  expect(onChangeGroup).not.toHaveBeenCalled();
  expect(screen.getByRole('button')).toBeDisabled();
});
