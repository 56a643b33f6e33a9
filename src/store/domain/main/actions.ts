import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';
import { SIGN_OUT } from '@/store/runtime/signedOut';

import type { LoggedNavigation } from '../log/actions';

export const actionType = { ...toActionType('main', 'domain'), SIGN_OUT };

export interface MainParameters {
  /** The first refresh after a start. */
  isInit?: boolean;
  /** Renews the session, and lets nothing be held back because it was asked for lately. */
  isForce?: boolean;
  /** Makes the server look anew for what the home tab shows. */
  forceRefresh?: boolean;
}

const awaited = { awaited: true } as const;

export const fetchMain = toRequestActions<MainParameters | undefined, MainParameters | undefined>(
  actionType.FETCH,
  awaited,
);

/** Brings the list of homes, and what the selected one has, up to date. */
export const readHomes = toSaveAction(`${actionType.typePrefix}READ_HOMES`);

/**
 * Something of the home could not be changed, because it is gone or no longer the member's. Answers
 * when the member has read so.
 */
export const showChangedElsewhere = toRequestActions<void, void>(
  toRequestTypes(actionType.typePrefix, 'TELL_GONE'),
  awaited,
);

/** The payload is the navigation of the screen that asks. */
export const signOut = toRequestActions<
  LoggedNavigation | undefined,
  { result: unknown; navigation?: LoggedNavigation }
>(SIGN_OUT, awaited);

/** The name of the dialog that asks whether to sign out. */
export const SIGN_OUT_DIALOG = 'signOut';
