import { fireEvent, screen } from '@testing-library/react-native';

import { svgIcons } from '@/assets/icons';

import { mount } from '../../testing/mount';
import { Input } from './Input';

test('marks a required field right after its label, and not at all without a label', () => {
  mount(<Input label="ニックネーム" required />);
  expect(screen.getByText(' ※必須')).toBeOnTheScreen();
  screen.unmount();
  mount(<Input required value="はなこ" />);
  expect(screen.queryByText(/必須/)).toBeNull();
});

test('names a text field after its label, and ignores input if `editable` is false', () => {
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

test('shows the label of a pull-down field as the title of its dialog', () => {
  mount(<Input label="お住まいの人数" pulldown list={[{ id: 1, label: '1人' }]} value={1} />);
  fireEvent.press(screen.getByRole('combobox', { name: 'お住まいの人数' }));
  expect(screen.getByRole('heading', { name: 'お住まいの人数' })).toBeOnTheScreen();
});
