import { fireEvent, screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { CodeForm } from './CodeForm';

test('calls `onChangeCode` only with complete codes, and ignores characters between the digits', () => {
  const onChangeCode = jest.fn();
  mount(<CodeForm codeLength={4} onChangeCode={onChangeCode} />);
  const field = screen.getByLabelText('認証コード');
  const type = (text: string) => fireEvent.changeText(field, text);

  type('123');
  expect(onChangeCode).not.toHaveBeenCalled();
  type('12 34');
  expect(onChangeCode).toHaveBeenLastCalledWith('1234');
  fireEvent.press(screen.getByText('3', { includeHiddenElements: true }));
  expect(field.props.value).toBe('12');
  type('12５６');
  expect(onChangeCode.mock.calls).toEqual([['1234'], ['1256']]);
});
