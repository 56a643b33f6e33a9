import type { Middleware } from '@reduxjs/toolkit';

import { logIfBug } from '@/platform/logIfBug';

import type { FailureAction } from './requestActions';

/** Logs a bug with which an operation has failed. */
export const failureLog: Middleware = () => (next) => (action) => {
  const { error, payload } = action as Partial<FailureAction>;
  if (error) logIfBug(payload);
  return next(action);
};
