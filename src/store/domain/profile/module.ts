import isSame from 'fast-deep-equal';
import { putResolve, select } from 'typed-redux-saga';

import type { SiteAttribute } from '@/api/site';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { inOrder } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { updateSite } from '../../core/site/actions';
import { toChangedSiteAttribute } from '../../core/site/profile';
import { selector as siteSelectors } from '../../core/site/selectors';
import { updateUser } from '../../core/user/actions';
import { selector as userSelectors } from '../../core/user/selectors';
import { saveSiteImage, type FormImage } from './siteImage';

/** What the member told on a profile form. */
export interface ProfileAnswers {
  /** The first profile names the member and the home alike, and the home counts as set up. */
  isFirst?: boolean;
  nickname: string;
  /** The home's name when the form was filled. Somebody else may have changed it since. */
  formerName: string;
  siteImage: FormImage;
  attribute: SiteAttribute;
}

const { typePrefix } = toActionType('profile', 'domain');
const toSave = (name: string) =>
  toRequestActions<ProfileAnswers, void>(toRequestTypes(typePrefix, name), { awaited: true });

const action = { saveShortProfile: toSave('SAVE_SHORT'), saveFullProfile: toSave('SAVE_FULL') };

const now = () => Math.floor(Date.now() / 1000);

/** The profile of the selected home. The first failing step ends it; what is done stays. */
export const profileModule = {
  action,
  saga: [
    // The short form sends only what has changed, one thing after the other.
    inOrder(action.saveShortProfile, function* (answers) {
      const { isFirst, nickname, formerName, siteImage } = answers;
      const site = yield* select(siteSelectors.getSelectedSite);
      const { id = '', attribute: stored } = site;
      const user = yield* select(userSelectors.getUser);
      const attribute = toChangedSiteAttribute(stored, answers.attribute);

      const picture = yield* saveSiteImage(id, siteImage);
      if (picture) yield* putResolve(updateUser.request({ picture }));
      if (nickname !== (isFirst ? user.nickname : formerName)) {
        yield* putResolve(updateUser.request({ nickname }));
        yield* putResolve(updateSite.request({ id, name: nickname }));
      }
      if (!isSame(attribute, stored)) yield* putResolve(updateSite.request({ id, attribute }));
      if (isFirst) yield* putResolve(updateSite.request({ id, option: { setUpProfile: now() } }));
    }),
    // The whole profile goes out in two updates, and the home counts as set up.
    inOrder(action.saveFullProfile, function* (answers) {
      const { isFirst, nickname, formerName, siteImage } = answers;
      const site = yield* select(siteSelectors.getSelectedSite);
      const { id = '', attribute: stored } = site;
      const user = yield* select(userSelectors.getUser);
      const attribute = toChangedSiteAttribute(stored, answers.attribute);
      // The field shows the home's name. Left as it is, it names neither.
      const isRenamed = isFirst || nickname !== formerName;
      const option = { setUpProfile: now(), installed: true };

      const picture = yield* saveSiteImage(id, siteImage);
      const ownName = isRenamed ? nickname : user.nickname;
      yield* putResolve(updateUser.request({ nickname: ownName, ...(picture && { picture }) }));
      const change = { id, attribute, option, ...(isRenamed && { name: nickname }) };
      yield* putResolve(updateSite.request(change));
    }),
  ],
};
