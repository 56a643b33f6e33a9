import { act, fireEvent, screen } from '@testing-library/react-native';

import type { Mimamori } from '@/api/appService';
import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { MimamoriSetting } from './MimamoriSetting';

const member = withCloud();
const address = () => screen.getByLabelText('通知先メールアドレス（最大３件）');
const button = (name: string) => screen.getByRole('button', { name });

/** Opens the settings of a home's watch, or of a new watch. */
const open = async (watch?: Pick<Mimamori, 'option'>) => {
  const store = await member.signIn('hanako');
  const setWatches = (...watches: Mimamori[]) => (member.cloud.store.customs.homea = watches);
  if (watch) setWatches({ id: 'custom1', serviceId: 'mimamori01', ...watch });
  const { fetchMimamoriFlowRequest } = domain.actions.appService.mimamori.mimamori;
  const refresh = () => store.dispatch(awaited(fetchMimamoriFlowRequest()));
  await refresh();
  const { navigation } = mount((props) => <MimamoriSetting {...props} />, { store });
  return { routeKey: navigation.getCurrentRoute()!.key, setWatches, refresh: () => act(refresh) };
};

test.each([{ alertLevel: 10 }, null])(
  'lets the member delete a watch without email addresses: option %j',
  async (option) => {
    await open({ option });
    expect(button('更新する')).toBeDisabled();
    expect(button('削除する')).toBeEnabled();
  },
);

test('closes when another phone has ended the watch', async () => {
  const back = jest.spyOn(NavigationService, 'back').mockReturnValue();
  const { routeKey, setWatches, refresh } = await open({ option: {} });
  await refresh();
  expect(back).not.toHaveBeenCalled();
  setWatches();
  await refresh();
  expect(back.mock.calls).toEqual([[routeKey]]);
});

test('allows three email addresses at most', async () => {
  await open();
  for (const name of ['aki', 'natsu', 'haru']) {
    expect(address().props.editable).toBe(true);
    fireEvent.changeText(address(), `${name}@mail.example`);
    fireEvent.press(button('登録する'));
  }
  expect(address().props.editable).toBe(false);
  expect(button('登録する')).toBeDisabled();
});
