import { all, call, putResolve } from 'typed-redux-saga';

import { awaited, type RequestAction } from './requestActions';

/** Sends requests side by side and goes on when each has its answer. The first one's error counts. */
export function* requestAll(...requests: RequestAction[]): Generator<unknown, void> {
  const errors = yield* all(requests.map((request) => call(errorOf, request)));
  const error = errors.find(Boolean);
  if (error) throw error;
}

/** The same for what goes on however the requests have ended. */
export function* requestAllSettled(...requests: RequestAction[]): Generator<unknown, void> {
  yield* all(requests.map((request) => call(errorOf, request)));
}

function* errorOf(request: RequestAction): Generator<unknown, unknown> {
  try {
    yield* putResolve(awaited(request));
    return null;
  } catch (error) {
    return error;
  }
}
