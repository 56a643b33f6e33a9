import { fireEvent, render, screen } from '@testing-library/react-native';

import { ListItem } from './ListItem';
import { ListSection } from './ListSection';
import { RadioCheckList } from './RadioCheckList';
import { TextInput } from './TextInput';
import { DateTitle } from './titles';
import { Body2 } from './typography';

test.each([true, false])('a section with `disabled` %p overrides its rows', (disabled) => {
  render(
    <ListSection disabled={disabled}>
      <ListItem disabled={!disabled} onPress={jest.fn()}>
        <Body2>行</Body2>
      </ListItem>
      {'text'}
    </ListSection>,
  );
  expect(screen.queryByText('text')).toBeNull();
  expect(screen.queryAllByRole('button')).toHaveLength(disabled ? 0 : 1);
});

test('ticks only the chosen row, and reports the value of a pressed row', () => {
  const onChangeValue = jest.fn();
  render(<RadioCheckList list={['はい', 'いいえ']} value="いいえ" onChangeValue={onChangeValue} />);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('いいえ');
  fireEvent.press(screen.getByText('はい'));
  expect(onChangeValue).toHaveBeenCalledWith('はい');
});

test("shows the placeholder inside the field only while the caller's value is empty", () => {
  const { rerender } = render(<TextInput placeholder="1,500" value="" />);
  expect(screen.getByText('1,500')).toBeOnTheScreen();
  rerender(<TextInput placeholder="1,500" value="2" />);
  expect(screen.queryByText('1,500')).toBeNull();
  rerender(<TextInput placeholder="1,500" useCustomPlaceHolder={false} />);
  expect(screen.queryByText('1,500')).toBeNull();
  expect(screen.getByPlaceholderText('1,500')).toBeOnTheScreen();
});

test('formats a period in Japanese', () => {
  render(<DateTitle start={1688198400} end={1688202000} />);
  expect(screen.getByText('2023年7月1日(土) 17:00-18:00')).toBeOnTheScreen();
});
