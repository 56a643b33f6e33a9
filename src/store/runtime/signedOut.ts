import { toActionType, toRequestTypes } from './actionTypes';

/**
 * The types of the sign-out. They stand here because its success concerns the whole store: the
 * tree is replaced, running flows end, and caches forget the member who left.
 */
export const SIGN_OUT = toRequestTypes(toActionType('main', 'domain').typePrefix, 'SIGN_OUT');
