import { fireEvent, screen } from '@testing-library/react-native';

import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { MimamoriSetting } from './MimamoriSetting';

const member = withCloud();
const address = () => screen.getByLabelText('通知先メールアドレス（最大３件）');
const button = (name: string) => screen.getByRole('button', { name });

/** The setting of a home whose watch tells nobody yet, or of one without a watch. */
const open = async (hasWatch: boolean) => {
  const store = await member.signIn('hanako');
  const watch = { id: 'custom1', serviceId: 'mimamori01', option: { alertLevel: 10 } };
  if (hasWatch) member.cloud.store.customs.homea = [watch as never];
  const { fetchMimamoriFlowRequest } = domain.actions.appService.mimamori.mimamori;
  await store.dispatch(awaited(fetchMimamoriFlowRequest()));
  mount((props) => <MimamoriSetting {...props} />, { store });
};

test('a watch that tells nobody can be ended', async () => {
  await open(true);
  expect(button('更新する')).toBeDisabled();
  expect(button('削除する')).toBeEnabled();
});

test('three people can be told, and no fourth', async () => {
  await open(false);
  for (const name of ['aki', 'natsu', 'haru']) {
    expect(address().props.editable).toBe(true);
    fireEvent.changeText(address(), `${name}@mail.example`);
    fireEvent.press(button('登録する'));
  }
  expect(address().props.editable).toBe(false);
  expect(button('登録する')).toBeDisabled();
});
