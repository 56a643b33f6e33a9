import type { ShareMember } from '@/api/sharedSite';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const actionType = toActionType('members', 'domain.sharedSite');

export interface MembersOfSite {
  /** The home's id. */
  id: string;
  members: ShareMember[];
}

export interface Invitation {
  siteId: string;
  data: object;
}

export interface MemberChange extends Invitation {
  email: string;
}

export interface MemberRemoval {
  siteId: string;
  selectedReqeustEmails: string[];
}

const awaited = { awaited: true } as const;

export const fetchShareSites = toRequestActions<
  { siteId: string; isForce?: boolean },
  MembersOfSite
>(actionType.FETCH_LIST, awaited);
export const createShareSite = toRequestActions<Invitation, Invitation>(actionType.CREATE, awaited);
export const updateShareSite = toRequestActions<MemberChange, MemberChange>(
  actionType.UPDATE,
  awaited,
);
export const deleteShareSites = toRequestActions<MemberRemoval, MemberRemoval>(
  actionType.DELETE,
  awaited,
);
