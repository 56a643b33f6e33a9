import { put, putResolve, select } from 'typed-redux-saga';

import { toRequestTypes } from '@/store/runtime/actionTypes';
import { once } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { SIGN_OUT_QUESTION, signOut } from '../main/actions';
import { askConfirm, dialogModule } from '../uiScreen/dialog';
import { isSignInExpired } from './answerStatus';
import { appServiceDialogs } from './dialogs';

/** Tells the member that only a new sign-in helps, and leads to the sign-out. */
export const askToSignOut = toRequestActions<void, void>(
  toRequestTypes('domain.appService/', 'EXPIRED_SIGN_IN'),
  { awaited: true },
);

/** Several requests can find the sign-in expired at once; the member is told once. */
export const expiredSignInFlow = once(askToSignOut, function* () {
  // Who is asked about the sign-out already needs no other dialog in its place.
  const { visible, name } = yield* select(dialogModule.selector.dialogProps);
  if (visible && name === SIGN_OUT_QUESTION) return;
  if (yield* askConfirm(appServiceDialogs.RefreshTokenError())) yield* put(signOut.request());
});

/** True when the error was an expired sign-in. The member has been led to the sign-out by then. */
export function* refreshTokenErrorHandler(error: unknown): Generator<unknown, boolean> {
  if (!isSignInExpired(error)) return false;
  yield* putResolve(askToSignOut.request());
  return true;
}
