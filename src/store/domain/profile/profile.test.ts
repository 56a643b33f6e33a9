import { imagePicker } from '@/platform/imagePicker';
import { core } from '@/store/core';
import { until, withCloud } from '@/store/testing/signedIn';

import { domain } from '..';
import { isDeletedOrForbidden } from '../appService/errorStatus';

const phone = withCloud();
const { saveShortProfile, saveFullProfile } = domain.actions.profile;

/** The name on a form that was opened before somebody else renamed the home to 実家. */
const renamed = '古い家';
/** A stored name with white space at its end, which the form removes. */
const padded = '実家　';

it.each([
  ['the short form without changes', saveShortProfile, '実家', '実家', 'はなこ'],
  ['the short form with another name', saveShortProfile, '実家', '母の家', '母の家'],
  ["the short form with the member's own name", saveShortProfile, '実家', 'はなこ', 'はなこ'],
  [
    'the short form if the home was renamed in the meantime',
    saveShortProfile,
    renamed,
    renamed,
    'はなこ',
  ],
  [
    'the short form if the stored name ends with white space',
    saveShortProfile,
    padded,
    '実家',
    'はなこ',
  ],
  ['the full form without changes', saveFullProfile, '実家', '実家', 'はなこ'],
  [
    'the full form if the stored name ends with white space',
    saveFullProfile,
    padded,
    '実家',
    'はなこ',
  ],
  ['the full form with another name', saveFullProfile, '実家', '母の家', '母の家'],
  [
    'the full form if the home was renamed in the meantime',
    saveFullProfile,
    renamed,
    renamed,
    'はなこ',
  ],
])(
  'saves the names of a shared home and the member from %s',
  async (_, save, formerName, nickname, member) => {
    const store = await phone.signIn('hanako');
    store.dispatch(core.actions.site.saveSelectedSiteId('homeb'));
    const former = { id: 'homeb', name: formerName };
    await store.dispatch(save.request({ former, nickname, siteImage: {}, attribute: {} }));
    expect(phone.cloud.store.sites.homeb!.name).toBe(nickname === formerName ? '実家' : nickname);
    const accounts = Object.values(phone.cloud.store.accounts);
    expect(accounts.find(({ login }) => login === 'hanako')!.user.nickname).toBe(member);
  },
);

it.each([
  ["the member's name", 'はなこ', undefined],
  ['a name that a failed try has saved only for the member', '山の家', '/sites/homea'],
])('the first short profile names the home after %s', async (_, nickname, lost) => {
  const store = await phone.signIn('hanako');
  const { id, name } = core.selectors.site.getSelectedSite(store.getState());
  const former = { id, name };
  const form = { isFirst: true, former, nickname, siteImage: {}, attribute: {} };
  const save = () => store.dispatch(saveShortProfile.request(form));
  if (lost) {
    phone.cloud.answer({ method: 'PUT', path: lost, status: 500, times: 1 });
    await expect(save()).rejects.toThrow();
  }
  await save();
  expect(phone.cloud.store.sites.homea!.name).toBe(nickname);
});

it.each([
  ['short', saveShortProfile],
  ['full', saveFullProfile],
])('the %s form keeps what another phone has changed in the meantime', async (_, save) => {
  const store = await phone.signIn('hanako');
  const home = phone.cloud.store.sites.homea!;
  const { id, name, attribute } = core.selectors.site.getSelectedSite(store.getState());
  const account = Object.values(phone.cloud.store.accounts).find(
    ({ login }) => login === 'hanako',
  )!;
  const address = { ...attribute!.address, zipcode: '3920015' };
  home.attribute = { ...attribute, address, waterheaterType: 'gas', boilupType: null };
  account.user.nickname = 'ハナ';

  const entered = { ...attribute, gender: 'その他' };
  const form = { former: { id, name, attribute }, nickname: name!, siteImage: {} };
  const update = () => store.dispatch(save.request({ ...form, attribute: entered }));
  // A second try after a failure must not overwrite the other phone's changes either.
  phone.cloud.answer({ method: 'PUT', path: '/sites/homea', status: 500, times: 1 });
  await expect(update()).rejects.toThrow();
  await update();
  expect(home.attribute).toEqual({
    ...entered,
    address,
    waterheaterType: 'gas',
    boilupType: null,
  });
  expect(account.user.nickname).toBe('ハナ');
  expect(core.selectors.site.getSelectedSiteAddress(store.getState())).toEqual(address);
});

it.each([
  ['short', saveShortProfile],
  ['full', saveFullProfile],
])(
  'the %s form keeps what another phone changes during the upload of the picture',
  async (_, save) => {
    const store = await phone.signIn('hanako');
    const home = phone.cloud.store.sites.homea!;
    const { id, name, attribute } = core.selectors.site.getSelectedSite(store.getState());
    jest.spyOn(imagePicker, 'resize').mockImplementation(async () => {
      home.attribute = { ...home.attribute, waterheaterType: 'gas' };
      return new Uint8Array(3);
    });
    const siteImage = { uri: 'blob:b', width: 9, height: 9 };
    const entered = { ...attribute, gender: 'その他' };
    const form = {
      former: { id, name, attribute },
      nickname: name!,
      siteImage,
      attribute: entered,
    };
    await store.dispatch(save.request(form));
    expect(home.attribute).toMatchObject({ gender: 'その他', waterheaterType: 'gas' });
  },
);

it('does not report a home as deleted if the storage rejects its picture', async () => {
  const store = await phone.signIn('hanako');
  jest.spyOn(imagePicker, 'resize').mockResolvedValue(new Uint8Array(3));
  phone.cloud.answer({ api: 'storage', method: 'PUT', path: /./, status: 403 });
  const { id, name, attribute } = core.selectors.site.getSelectedSite(store.getState());
  const siteImage = { uri: 'blob:c', width: 9, height: 9 };
  const former = { id, name, attribute };
  const form = { former, nickname: name!, siteImage, attribute: {} };
  const saving = store.dispatch(saveShortProfile.request(form));
  const error = await saving.catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(Error);
  expect(isDeletedOrForbidden(error)).toBe(false);
});

it('shows the newest picture of a home, also after one from a phone that is an hour ahead', async () => {
  jest.spyOn(imagePicker, 'resize').mockResolvedValue(new Uint8Array(3));
  phone.cloud.setClock(Date.now() - 3600e3);
  const store = await phone.signIn('hanako');
  const { id, name, attribute } = core.selectors.site.getSelectedSite(store.getState());
  const former = { id, name, attribute };
  const siteImage = { uri: 'blob:a', width: 9, height: 9 };
  const form = { former, nickname: name!, siteImage, attribute: { ...attribute } };
  await store.dispatch(saveShortProfile.request(form));

  const getImage = () => core.selectors.site.getSiteImage(store.getState(), { siteId: id });
  const own = getImage();
  phone.cloud.store.objects[`images/public/site/${id}/welcome`]!.modifiedAt += 60_000;
  await store.dispatch(core.actions.site.fetchSites.request());
  await until(() => getImage() !== own);
});
