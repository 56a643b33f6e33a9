import type { Action, Middleware } from '@reduxjs/toolkit';

import type { RequestMeta } from './requestActions';

const RELEASE = 'store/awaitedRequests/RELEASE';

/** Resolves awaited requests with undefined. The action reaches no reducer and no flow. */
export const resolveWithoutResult = (keys: string[]) => ({ type: RELEASE, meta: { thunk: keys } });

/** Returns the keys of the promises that wait for the result of a request. */
export const toKeys = (meta: RequestMeta | undefined): string[] => {
  const key = meta?.thunk;
  return Array.isArray(key) ? key : typeof key === 'string' ? [key] : [];
};

interface Wait {
  resolve: (result: unknown) => void;
  reject: (error: unknown) => void;
}

interface MarkedAction extends Action {
  payload?: unknown;
  error?: boolean;
  meta?: RequestMeta;
}

/**
 * Makes `dispatch` return a promise for requests with `meta.thunk: true`. A success or failure with
 * the same key settles the promise before the reducers run, but code that awaits it continues after
 * them, and reads the new state.
 */
export const createAwaitedRequests = (): Middleware => {
  const waits = new Map<string, Wait>();
  let lastKey = 0;

  const settle = (action: MarkedAction) => {
    for (const key of toKeys(action.meta)) {
      const wait = waits.get(key);
      waits.delete(key);
      if (!wait) {
        if (action.type === RELEASE) continue;
        throw new Error(`No request waits for ${action.type}`);
      }
      if (action.error) wait.reject(action.payload);
      else wait.resolve(action.payload);
    }
  };

  return () => (next) => (input) => {
    const action = input as MarkedAction;
    if (action.meta?.thunk === true) {
      const key = String(++lastKey);
      const outcome = new Promise((resolve, reject) => waits.set(key, { resolve, reject }));
      // Prevents an unhandled rejection if the caller doesn't await the promise.
      outcome.catch(() => {});
      next({ ...action, meta: { ...action.meta, thunk: key } });
      return outcome;
    }
    settle(action);
    return action.type === RELEASE ? action : next(action);
  };
};
