import isSame from 'fast-deep-equal';
import { call, putResolve } from 'typed-redux-saga';

import { toMissing } from '@/api/responses';
import { coreApi } from '@/api/coreApi';
import type { SiteAttribute, SiteRecord } from '@/api/site';
import { logIfBug } from '@/platform/logIfBug';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { inOrder } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { updateSite } from '../../core/site/actions';
import { toChangedSiteAttribute } from '../../core/site/profile';
import { updateUser } from '../../core/user/module';
import { saveSiteImage, type FormImage } from './siteImage';

/** The data of the home when the form was opened. */
export type FormerHome = Partial<Pick<SiteRecord, 'id' | 'name' | 'attribute'>>;

export interface ProfileAnswers {
  /** True for the first profile, which names both member and home, and marks the home as set up. */
  isFirst?: boolean;
  nickname: string;
  former: FormerHome;
  siteImage: FormImage;
  attribute: SiteAttribute;
}

const { typePrefix } = toActionType('profile', 'domain');
const toSave = (name: string) =>
  toRequestActions<ProfileAnswers, void>(toRequestTypes(typePrefix, name), { awaited: true });

const action = { saveShortProfile: toSave('SAVE_SHORT'), saveFullProfile: toSave('SAVE_FULL') };

const now = () => Math.floor(Date.now() / 1000);

/** Ignores white space at both ends, which forms remove from a stored name. */
const isOtherName = ({ nickname, former }: ProfileAnswers) =>
  nickname.trim() !== (former.name ?? '').trim();

/**
 * Fetches the member and the home again, and merges the changes of the form into the home's
 * answers: an update replaces all answers, and the phone's may be days old.
 */
const readAnew = async ({ former, attribute: told }: ProfileAnswers) => {
  const [user, sites] = await Promise.all([
    coreApi.user.fetchUser(),
    coreApi.site.fetchSitesForApp(),
  ]);
  const site = sites.find(({ id }) => id === former.id);
  if (!site) throw toMissing('The member has no such home any more');
  const stored = { ...site.attribute };
  const touched = toTouched({ ...told }, { ...former.attribute }, stored);
  const attribute = toChangedSiteAttribute(stored, touched);
  return { user, id: site.id, stored, attribute };
};

/** Saves the picture before `readAnew`, because the home may change during the upload. */
function* savePicture({ former: { id }, siteImage }: ProfileAnswers) {
  try {
    return id ? yield* saveSiteImage(id, siteImage) : undefined;
  } catch (cause) {
    logIfBug(cause);
    // The storage's own error could look as if the home had been deleted.
    throw new Error('The picture could not be stored', { cause });
  }
}

/** Replaces answers that the member hasn't changed with the stored ones. */
const toTouched = (told: Answers, began: Answers, stored: Answers): SiteAttribute =>
  Object.fromEntries(
    Object.entries(told).map(([key, value]) => [
      key,
      isSame(value ?? null, began[key] ?? null) ? stored[key] : value,
    ]),
  );

type Answers = Record<string, unknown>;

/** Saves a home's profile in steps. If one fails, the earlier ones stay saved. */
export const profileModule = {
  action,
  saga: [
    // The short form sends only what has changed, one thing after the other.
    inOrder(action.saveShortProfile, function* (answers) {
      const { isFirst, nickname } = answers;
      const picture = yield* savePicture(answers);
      const { user, id, stored, attribute } = yield* call(readAnew, answers);

      if (picture) yield* putResolve(updateUser.request({ picture }));
      if (isOtherName(answers) || (isFirst && nickname !== user.nickname)) {
        yield* putResolve(updateUser.request({ nickname }));
        yield* putResolve(updateSite.request({ id, name: nickname }));
      }
      if (!isSame(attribute, stored)) yield* putResolve(updateSite.request({ id, attribute }));
      if (isFirst) yield* putResolve(updateSite.request({ id, option: { setUpProfile: now() } }));
    }),
    // The full form is sent in two updates, and marks the home as set up.
    inOrder(action.saveFullProfile, function* (answers) {
      const { isFirst, nickname } = answers;
      const picture = yield* savePicture(answers);
      const { user, id, attribute } = yield* call(readAnew, answers);
      // The field shows the home's name. If it is unchanged, neither name is updated.
      const isRenamed = isFirst || isOtherName(answers);
      const option = { setUpProfile: now(), installed: true };

      const ownName = isRenamed ? nickname : user.nickname;
      yield* putResolve(updateUser.request({ nickname: ownName, ...(picture && { picture }) }));
      const change = { id, attribute, option, ...(isRenamed && { name: nickname }) };
      yield* putResolve(updateSite.request(change));
    }),
  ],
};
