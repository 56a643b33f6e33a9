import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { createKitStore } from '../testing/kitStore';
import { mount } from '../testing/mount';
import { checkSiteAuthorization } from './siteAuthorization';
import { withCustomScreen } from './withCustomScreen';
import { withSiteAuthorization } from './withSiteAuthorization';

const everything = 'create read update delete external_link external_unlink';

test.each([
  ['owner', 'enertalk', everything],
  ['installer', undefined, everything],
  ['resident', 'enertalk', 'read update'],
  ['resident', 'tamsen_energy', 'read update external_link external_unlink'],
  ['member', 'tamsen_energy', 'read'],
  [undefined, 'tamsen_energy', ''],
] as const)('a home’s %s at %s may %s', (sharedSiteType, serviceId, granted) => {
  const flags = checkSiteAuthorization({ site: { sharedSiteType }, externalInfo: { serviceId } });
  const names = Object.entries(flags).flatMap(([name, isGranted]) => (isGranted ? [name] : []));
  expect(names.join(' ')).toBe(granted);
});

test('updates what a member may do when the selected home changes', () => {
  const Screen = withSiteAuthorization(({ siteAuthorization }) => (
    <Text>{siteAuthorization.update ? '変更' : '閲覧'}</Text>
  ));
  const { store, change } = createKitStore({ site: { sharedSiteType: 'owner' } });
  mount(<Screen />, { store });
  expect(screen.getByText('変更')).toBeOnTheScreen();
  change({ site: { sharedSiteType: 'member' } });
  expect(screen.getByText('閲覧')).toBeOnTheScreen();
});

test('renders the variant of a screen that the home names, or the default if there is none', () => {
  const Screen = withCustomScreen(
    { Profile: () => <Text>ふつう</Text>, Profile_orvel3: () => <Text>特別</Text> },
    'Profile',
  );
  const choosing = (Profile: string) => ({
    site: { feature: { screen: { customScreen: { Profile } } } },
  });
  const { store, change } = createKitStore(choosing('Profile_orvel3'));
  mount(<Screen />, { store });
  expect(screen.getByText('特別')).toBeOnTheScreen();
  for (const other of [choosing('Profile_unknown'), choosing('toString'), {}]) {
    change(other);
    expect(screen.getByText('ふつう')).toBeOnTheScreen();
  }
});
