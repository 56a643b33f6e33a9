import { act, fireEvent, screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { EditName } from './EditName';

test('what was typed outlives a later name and a failure, and the last outcome counts', async () => {
  const update = jest.fn<Promise<void> | undefined, [string]>();
  const draw = (name: string) => <EditName label="名前" name={name} onUpdatePress={update} />;
  const { rerender } = mount(draw('床暖房1'));
  const press = () => act(async () => fireEvent.press(screen.getByText('更新する')));
  await press();
  expect(screen.getByText('更新しました。')).toBeOnTheScreen();
  // Another phone may have given it another name since.
  expect(update).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('名前'), '居間');
  update.mockResolvedValueOnce();
  await press();
  await press();
  expect(update.mock.calls).toEqual([['居間']]);

  // Blanks are no name.
  fireEvent.changeText(screen.getByLabelText('名前'), ' 　');
  rerender(draw('床暖房2'));
  update.mockRejectedValueOnce(new Error('offline'));
  await press();
  expect(update).toHaveBeenLastCalledWith('');
  expect(screen.getByText('名前を更新できませんでした')).toBeOnTheScreen();
  expect(screen.getByLabelText('名前').props.value).toBe(' 　');

  // Its own name is back.
  update.mockResolvedValueOnce();
  await press();
  rerender(draw('床暖房3'));
  expect(screen.getByLabelText('名前').props.value).toBe('床暖房3');

  // Nothing was sent, so nothing new is said.
  update.mockReturnValueOnce(undefined);
  await press();
  expect(screen.getByText('更新しました。')).toBeOnTheScreen();
});
