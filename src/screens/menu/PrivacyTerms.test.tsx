import { act, screen } from '@testing-library/react-native';

import { core } from '@/store/core';
import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { PrivacyTerms } from './PrivacyTerms';

const member = withCloud();

test("hides the terms of the previous home's group while the terms of another group load", async () => {
  const { sites, objects } = member.cloud.store;
  const known = objects['images/public/terms/corvane_lumadex/corvane_lumadex.txt']!;
  objects['images/public/terms/tower/tower.txt'] = { ...known, body: Buffer.from('塔の利用規約') };
  sites.homeb!.groupId = 'tower';
  const store = await member.signIn('hanako');
  const { leave, comeBack } = mount(<PrivacyTerms />, { store });
  await screen.findByText('ルマデックス利用規約');

  await leave();
  act(() => void store.dispatch(core.actions.site.saveSelectedSiteId('homeb')));
  const respond = member.cloud.answer({ api: 'storage', path: /tower/, isHeld: true });
  await comeBack();
  expect(screen.queryByText('ルマデックス利用規約')).toBeNull();
  respond();
  await screen.findByText('塔の利用規約');
});
