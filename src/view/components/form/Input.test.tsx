import { fireEvent, screen } from '@testing-library/react-native';

import { svgIcons } from '@/assets/icons';

import { Input } from './Input';
import { mount } from '../../testing/mount';

test('a required field says so right after its label, and only there', () => {
  mount(<Input label="ニックネーム" required />);
  expect(screen.getByText(' ※必須')).toBeOnTheScreen();
  screen.unmount();
  mount(<Input required value="はなこ" />);
  expect(screen.queryByText(/必須/)).toBeNull();
});

test('a text field is found by its label; only "editable" locks it', () => {
  const onChangeText = jest.fn();
  const onIconPress = jest.fn();
  mount(
    <Input
      label="パスワード"
      onChangeText={onChangeText}
      icon={svgIcons.question}
      iconLabel="パスワードを表示する"
      onIconPress={onIconPress}
    />,
  );
  fireEvent.changeText(screen.getByLabelText('パスワード'), 'himitsu');
  expect(onChangeText).toHaveBeenCalledWith('himitsu');
  fireEvent.press(screen.getByRole('button', { name: 'パスワードを表示する' }));
  expect(onIconPress).toHaveBeenCalled();
  screen.rerender(<Input label="パスワード" editable={false} onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByLabelText('パスワード'), 'x');
  expect(onChangeText).toHaveBeenCalledTimes(1);
});

test('a pull-down field asks under its label', () => {
  mount(<Input label="お住まいの人数" pulldown list={[{ id: 1, label: '1人' }]} value={1} />);
  fireEvent.press(screen.getByRole('combobox', { name: 'お住まいの人数' }));
  expect(screen.getByRole('heading', { name: 'お住まいの人数' })).toBeOnTheScreen();
});
