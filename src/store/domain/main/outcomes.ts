import type { Action } from '@reduxjs/toolkit';
import { all, put, take } from 'typed-redux-saga';

interface Step {
  request: Action;
  success: { type: string };
  failure: { type: string };
}

/**
 * Sends requests together and goes on when each has ended, well or badly. The waits stand before
 * the first request leaves: some are answered at once.
 */
export function* untilEnded(...steps: Step[]) {
  yield* all([
    ...steps.map(({ success, failure }) => take([success.type, failure.type])),
    ...steps.map(({ request }) => put(request)),
  ]);
}
