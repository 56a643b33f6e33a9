import type { SiteAttribute, SiteRecord } from '@/api/site';
import type { UserRecord } from '@/api/user';
import { core } from '@/store/core';
import { toChangedSiteAttribute } from '@/store/core/site/profile';
import type { AppState, AppDispatch } from '@/store/createAppStore';

import { saveSiteImage, type FormImage } from './siteImage';

interface Profile {
  nickname: string;
  siteImage: FormImage;
  attribute: SiteAttribute;
}

const now = () => Math.floor(Date.now() / 1000);

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

const toInputs = (state: AppState, { siteImage, attribute }: Profile, dispatch: AppDispatch) => {
  const { id = '', attribute: stored } = core.selectors.site.getSelectedSite(state);
  const storedImage = core.selectors.site.getSelectedSiteImage(state);
  return {
    id,
    storedAttribute: stored,
    attribute: toChangedSiteAttribute(stored, attribute),
    user: core.selectors.user.getUser(state),
    savePicture: () => saveSiteImage(siteImage, storedImage.uri, id, dispatch),
  };
};

/** The short form sends only what has changed, one thing after the other. */
export const saveShortProfile = async (
  profile: Profile,
  dispatch: AppDispatch,
  getState: () => AppState,
): Promise<void> => {
  const { nickname } = profile;
  const input = toInputs(getState(), profile, dispatch);
  const { id, attribute, user } = input;
  const updateUser = (change: Partial<UserRecord>) =>
    dispatch(core.actions.user.updateUser.request(change));
  const updateSite = (change: Partial<SiteRecord>) =>
    dispatch(core.actions.site.updateSite.request({ id, ...change }));

  const picture = await input.savePicture();
  if (picture) await updateUser({ picture });
  if (user.nickname !== nickname) {
    await updateUser({ nickname });
    await updateSite({ name: nickname });
  }
  if (!isSame(attribute, input.storedAttribute)) await updateSite({ attribute });
  await updateSite({ option: { setUpProfile: now() } });
};

/** The whole profile goes out in two updates, and the home counts as set up. */
export const saveFullProfile = async (
  profile: Profile,
  dispatch: AppDispatch,
  getState: () => AppState,
): Promise<void> => {
  const { nickname } = profile;
  const setUpProfile = now();
  const { id, attribute, savePicture } = toInputs(getState(), profile, dispatch);
  const picture = await savePicture();
  await dispatch(core.actions.user.updateUser.request({ nickname, ...(picture && { picture }) }));
  await dispatch(
    core.actions.site.updateSite.request({
      id,
      name: nickname,
      attribute,
      option: { setUpProfile, installed: true },
    }),
  );
};
