import { fireEvent, render, screen } from '@testing-library/react-native';

import { ListItem } from './ListItem';
import { ListSection } from './ListSection';
import { RadioCheckList } from './RadioCheckList';
import { TextInput } from './TextInput';
import { DateTitle } from './titles';
import { Body2 } from './typography';

test.each([true, false])('a section that is disabled %p decides for its rows', (disabled) => {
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

test('the chosen row alone is ticked, and a touch reports a value', () => {
  const onChangeValue = jest.fn();
  render(<RadioCheckList list={['はい', 'いいえ']} value="いいえ" onChangeValue={onChangeValue} />);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('いいえ');
  fireEvent.press(screen.getByText('はい'));
  expect(onChangeValue).toHaveBeenCalledWith('はい');
});

test('the placeholder lies over the field until the caller has a value', () => {
  const { rerender } = render(<TextInput placeholder="1,500" value="" />);
  expect(screen.getByText('1,500')).toBeOnTheScreen();
  rerender(<TextInput placeholder="1,500" value="2" />);
  expect(screen.queryByText('1,500')).toBeNull();
  rerender(<TextInput placeholder="1,500" useCustomPlaceHolder={false} />);
  expect(screen.queryByText('1,500')).toBeNull();
  expect(screen.getByPlaceholderText('1,500')).toBeOnTheScreen();
});

test('a period is written in the words of the app', () => {
  render(<DateTitle start={1688198400} end={1688202000} />);
  expect(screen.getByText('2023年7月1日(土) 17:00-18:00')).toBeOnTheScreen();
});
