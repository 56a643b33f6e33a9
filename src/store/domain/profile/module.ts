import isSame from 'fast-deep-equal';
import { call, putResolve } from 'typed-redux-saga';

import { toMissing } from '@/api/responses';
import { coreApi } from '@/api/coreApi';
import type { SiteAttribute, SiteRecord } from '@/api/site';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { inOrder } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { updateSite } from '../../core/site/actions';
import { toChangedSiteAttribute } from '../../core/site/profile';
import { updateUser } from '../../core/user/module';
import { saveSiteImage, type FormImage } from './siteImage';

/** What a form knows of its home. */
export type FormerHome = Partial<Pick<SiteRecord, 'id' | 'name' | 'attribute'>>;

/** What the member told on a profile form. */
export interface ProfileAnswers {
  /** The first profile names the member and the home alike, and the home counts as set up. */
  isFirst?: boolean;
  nickname: string;
  /** The home with which the form began. */
  former: FormerHome;
  siteImage: FormImage;
  attribute: SiteAttribute;
}

const { typePrefix } = toActionType('profile', 'domain');
const toSave = (name: string) =>
  toRequestActions<ProfileAnswers, void>(toRequestTypes(typePrefix, name), { awaited: true });

const action = { saveShortProfile: toSave('SAVE_SHORT'), saveFullProfile: toSave('SAVE_FULL') };

const now = () => Math.floor(Date.now() / 1000);

/** Forms take white space off both ends, which a stored name may have. */
const isOtherName = ({ nickname, former }: ProfileAnswers) =>
  nickname.trim() !== (former.name ?? '').trim();

/**
 * The member and the home as they are by now, and the home's answers with what was changed on the
 * form. The phone may have read them days ago, and an update replaces all answers at once.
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

/** Before anything is read anew: an upload takes long enough for a change on another phone. */
function* savePicture({ former: { id }, siteImage }: ProfileAnswers) {
  try {
    return id ? yield* saveSiteImage(id, siteImage) : undefined;
  } catch (cause) {
    // Whatever the storage refuses, the home is still there.
    throw new Error('The picture could not be stored', { cause });
  }
}

/** What the member left as it was says nothing: there the stored answer counts. */
const toTouched = (told: Answers, began: Answers, stored: Answers): SiteAttribute =>
  Object.fromEntries(
    Object.entries(told).map(([key, value]) => [
      key,
      isSame(value ?? null, began[key] ?? null) ? stored[key] : value,
    ]),
  );

type Answers = Record<string, unknown>;

/** The profile of a home. The first failing step ends it; what is done stays. */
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
    // The whole profile goes out in two updates, and the home counts as set up.
    inOrder(action.saveFullProfile, function* (answers) {
      const { isFirst, nickname } = answers;
      const picture = yield* savePicture(answers);
      const { user, id, attribute } = yield* call(readAnew, answers);
      // The field shows the home's name. Left as it is, it names neither.
      const isRenamed = isFirst || isOtherName(answers);
      const option = { setUpProfile: now(), installed: true };

      const ownName = isRenamed ? nickname : user.nickname;
      yield* putResolve(updateUser.request({ nickname: ownName, ...(picture && { picture }) }));
      const change = { id, attribute, option, ...(isRenamed && { name: nickname }) };
      yield* putResolve(updateSite.request(change));
    }),
  ],
};
