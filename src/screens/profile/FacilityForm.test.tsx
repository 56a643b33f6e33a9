import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { FacilityForm } from './FacilityForm';
import { toFullProfile } from './FullProfile';

const member = withCloud();
const HOME = { method: 'PUT', path: '/sites/homea' };

test('shows the saved choices if the member goes back and returns during the save', async () => {
  const home = member.cloud.store.sites.homea!;
  const { address } = home.attribute!;
  home.attribute = { address };
  const store = await member.signIn('hanako');
  const profile = { ...toFullProfile(store.getState()), gender: 'その他' };
  const open = () =>
    mount(<FacilityForm isFirst profile={profile} confirmLabel="登録する" />, { store });
  const choice = (name: RegExp) => screen.getByRole('radio', { name });
  const register = () => fireEvent.press(screen.getByRole('button', { name: '登録する' }));

  const first = open();
  for (const name of [/^電気自動車/, /^蓄電池/, /^ガス/]) fireEvent.press(choice(name));
  const respond = member.cloud.answer({ ...HOME, isHeld: true, times: 1 });
  register();
  await waitFor(() => expect(member.cloud.requests(HOME)).toHaveLength(1));
  first.unmount();
  respond();

  open();
  await waitFor(() => expect(choice(/^電気自動車/)).toBeChecked());
  expect(choice(/^蓄電池/)).toBeChecked();

  // Keeps changes from another phone, except for the field that is changed here.
  Object.assign(home.attribute, { carType: 'oil', pvessType: 'pv' });
  fireEvent.press(choice(/^ハイブリッド/));
  await act(async () => register());
  const getStored = () => core.selectors.site.getSelectedSite(store.getState()).attribute;
  await waitFor(() => expect(getStored()).toMatchObject({ carType: 'hybrid', pvessType: 'pv' }));
  expect(getStored()).toEqual(home.attribute);
});
