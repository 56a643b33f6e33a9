import { fireEvent, screen } from '@testing-library/react-native';

import { mount } from '../testing/mount';
import { List, RadioButton, Switch } from './uiComponents';

test("a control with a handler reports changes itself, and its row isn't a button", () => {
  const onValueChange = jest.fn();
  const onPress = jest.fn();
  mount(
    <List.Section>
      <List.Item
        title="お知らせ"
        right={<Switch aria-label="お知らせ" value={false} onValueChange={onValueChange} />}
      />
      <List.Item
        title="契約1"
        left={<RadioButton.Android value="c1" status="unchecked" onPress={onPress} />}
      />
    </List.Section>,
  );
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.press(screen.getByRole('switch', { name: 'お知らせ', checked: false }));
  expect(onValueChange).toHaveBeenCalledWith(true);
  fireEvent.press(screen.getByRole('radio'));
  expect(onPress).toHaveBeenCalledWith('c1');
});

test('a switch without a handler leaves presses to its row', () => {
  const onPress = jest.fn();
  const right = <Switch value testID="power" />;
  const { rerender } = mount(<List.Item title="給湯器" right={right} onPress={onPress} />);
  expect(screen.queryByRole('switch')).toBeNull();
  fireEvent.press(screen.getByTestId('power'));
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<List.Item disabled title="給湯器" right={right} onPress={onPress} />);
  fireEvent.press(screen.getByTestId('power'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
