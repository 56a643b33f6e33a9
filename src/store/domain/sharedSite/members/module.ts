import { createReducer, createSelector } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { all, call, put, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { ShareMember } from '@/api/sharedSite';
import { userAttributeConverter } from '@/api/user';
import { toActionType } from '@/store/runtime/actionTypes';
import { toParamMap } from '@/store/runtime/collections';
import { every, inOrder, latest, on } from '@/store/runtime/flows';
import { mergeStateById } from '@/store/runtime/merges';
import { toRequestActions } from '@/store/runtime/requestActions';

import { CORE_CONSTANT } from '../../../core/constant';
import { saveSiteImages } from '../../../core/site/actions';
import { getSiteImages } from '../../../core/site/images';
import { selector as siteSelectors } from '../../../core/site/selectors';
import type { CoreRoot } from '../../../core/state';

const actionType = toActionType('members', 'domain.sharedSite');

interface MembersOfSite {
  /** The home's id. */
  id: string;
  members: ShareMember[];
}

interface Invitation {
  siteId: string;
  data: object;
}

interface MemberChange extends Invitation {
  email: string;
}

interface MemberRemoval {
  siteId: string;
  selectedReqeustEmails: string[];
}

const awaited = { awaited: true } as const;

const fetchShareSites = toRequestActions<{ siteId: string; isForce?: boolean }, MembersOfSite>(
  actionType.FETCH_LIST,
  awaited,
);
const createShareSite = toRequestActions<Invitation, Invitation>(actionType.CREATE, awaited);
const updateShareSite = toRequestActions<MemberChange, MemberChange>(actionType.UPDATE, awaited);
const deleteShareSites = toRequestActions<MemberRemoval, MemberRemoval>(actionType.DELETE, awaited);

interface MembersState {
  bySiteId: Record<string, MembersOfSite>;
}

type Root = CoreRoot & { domain: { sharedSite: { members: MembersState } } };

const initialState: MembersState = { bySiteId: {} };
const noMembers: ShareMember[] = [];

const reducer = createReducer(initialState, (builder) =>
  builder
    .addCase(fetchShareSites.success, (state, success) => {
      state.bySiteId = mergeStateById(state.bySiteId, success);
    })
    // Removed members disappear at once, even if the new list fails to load.
    .addCase(deleteShareSites.success, ({ bySiteId }, { payload }) => {
      const home = bySiteId[payload.siteId];
      const isLeft = ({ email }: ShareMember) => !payload.selectedReqeustEmails.includes(email);
      if (home) home.members = home.members.filter(isLeft);
    }),
);

/** The members of a home, in the order in which they were added. */
const getMembers = createSelector(
  (state: Root, props?: { siteId?: string }) =>
    state.domain.sharedSite.members.bySiteId[siteSelectors.getSiteId(state, props) ?? '']?.members,
  (members = noMembers) => [...members].sort((a, b) => a.createdAt - b.createdAt),
);

const onlyMembers = toParamMap([CORE_CONSTANT.SITE.SHARED_SITE_TYPE.MEMBER], 'sharedSiteTypes');

const saga: ForkEffect[] = [
  latest(
    fetchShareSites,
    function* ({ siteId, isForce = false }) {
      const stored = yield* select(getMembers, { siteId });
      if (!isForce && stored.length) return { id: siteId, members: stored };
      const members = yield* call(apiClients.sharedSite.fetchShareSites, siteId, onlyMembers);
      return { id: siteId, members };
    },
    { by: ({ siteId }) => siteId },
  ),
  latest(on(fetchShareSites.success), function* ({ members }) {
    try {
      const images = yield* select(siteSelectors.getImageBySiteId);
      const siteIds = members.map(({ picture }) =>
        userAttributeConverter.toSiteIdOfPicture(picture),
      );
      yield* put(saveSiteImages(yield* getSiteImages(siteIds, images)));
    } catch (error) {
      yield* put(fetchShareSites.failure(error));
    }
  }),
  inOrder(createShareSite, function* (invitation) {
    yield* call(apiClients.sharedSite.createShareSite, invitation.siteId, invitation.data);
    return invitation;
  }),
  inOrder(updateShareSite, function* (change) {
    const { siteId, email, data } = change;
    yield* call(apiClients.sharedSite.updateShareSite, siteId, email, data);
    return change;
  }),
  every(deleteShareSites, function* (removal) {
    const { siteId, selectedReqeustEmails } = removal;
    yield* all(
      selectedReqeustEmails.map((email) =>
        call(apiClients.sharedSite.deleteShareSite, siteId, email),
      ),
    );
    return removal;
  }),
];

/** The people with whom a home is shared. */
export const shareMemberModule = {
  reducer,
  action: { actionType, fetchShareSites, createShareSite, updateShareSite, deleteShareSites },
  saga,
  selector: {
    getMembers,
    hasMembers: (state: Root) => getMembers(state).length > 0,
  },
};
