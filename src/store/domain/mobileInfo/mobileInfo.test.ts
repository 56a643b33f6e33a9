import type { MobileInfo } from '@/api/user';
import { getAppVersion } from '@/platform/device/version';
import { system } from '@/platform/system';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';
import { SIGN_OUT } from '@/store/runtime/signedOut';
import { until, withCloud } from '@/store/testing/signedIn';

import { subOf } from '../../../../cloud/resources/users/members';
import { getMobileInfo, toMobileInformations } from './mobileInfo';

const { updateMobileInfo } = domain.actions.mobileInfo;

const member = withCloud();

const phone = (id: string, updatedAt = 0) => ({ id, updatedAt }) as MobileInfo;

test.each([
  ['is the first entry of an empty list', undefined, 'new'],
  [
    'keeps its place if the list contains it',
    [phone('a', 1), phone('new', 3), phone('b', 2)],
    'a new b',
  ],
  ['is added after two others', [phone('a'), phone('b')], 'a b new'],
  [
    'replaces the first of the oldest in a full list',
    [phone('a', 300), phone('b', 100), phone('c', 100)],
    'a new c',
  ],
])('a phone %s', (_, userMobileInformations, expected) => {
  const phones = toMobileInformations({ userMobileInformations, mobileInfo: phone('new', 900) });
  expect(phones.map(({ id }) => id).join(' ')).toBe(expected);
  expect(phones.find(({ id }) => id === 'new')?.updatedAt).toBe(900);
});

test('sends the details of the phone once, and again when forced', async () => {
  const store = await member.signIn('hanako');
  store.dispatch({ type: SIGN_OUT.SUCCESS, payload: {} });
  const getPhones = () => core.selectors.user.getMobileInformations(store.getState()) ?? [];
  const update = (isForce: boolean) => store.dispatch(updateMobileInfo.request({ isForce }));

  update(true);
  // This request has nothing to do, and must not replace the one before.
  update(false);
  await until(() => getPhones().length);
  update(false);
  update(true);
  const getChanges = () => member.getRequests().filter((line) => line === 'PUT /users');
  await until(() => getChanges().length === 2);
  expect(member.cloud.requests({ path: '/users' }).at(-1)?.body).toEqual({
    mobileInformations: [expect.objectContaining({ os: 'android 14', model: 'Chromium' })],
  });
});

test('does not repeat a refused update at the next refresh', async () => {
  const store = await member.signIn('hanako');
  store.dispatch({ type: SIGN_OUT.SUCCESS, payload: {} });
  const change = { method: 'PUT', path: '/users' };
  member.cloud.answer({ ...change, status: 400 });
  const update = () => store.dispatch(awaited(updateMobileInfo.request({ isForce: false })));
  await expect(update()).rejects.toThrow();
  await update();
  expect(member.cloud.requests(change)).toHaveLength(1);
});

test('keeps another phone in the list that was added after the last fetch', async () => {
  const store = await member.signIn('hanako');
  const { user } = member.cloud.store.accounts[subOf('hanako')]!;
  user.mobileInformations = [phone('other')];
  store.dispatch(updateMobileInfo.request({ isForce: true }));
  await until(() => user.mobileInformations?.length !== 1);
  expect(user.mobileInformations).toMatchObject([{ id: 'other' }, { model: 'Chromium' }]);
});

test('reports the status of permissions without asking for any', async () => {
  lumadexLevers.permissions.set('android.permission.CAMERA', 'denied');
  lumadexLevers.permissions.set('ios.permission.BLUETOOTH', 'blocked');
  const { app } = await getMobileInfo();
  expect(app).toMatchObject({ coarse_location_auth: 'granted', camera_auth: 'denied' });
  expect(app.ver).toBe(getAppVersion());
  system.os = 'ios';
  expect((await getMobileInfo()).app).toMatchObject({ bluetooth_auth: 'blocked' });
  system.os = 'android';
  expect(lumadexLevers.permissions.asked).toEqual([]);
  lumadexLevers.permissions.reset();
});
