import { all, call, putResolve } from 'typed-redux-saga';

import { awaited, type RequestAction } from './requestActions';

/** Dispatches requests in parallel and waits until all have ended. Then throws the first error. */
export function* requestAll(...requests: RequestAction[]): Generator<unknown, void> {
  const errors = yield* all(requests.map((request) => call(errorOf, request)));
  const error = errors.find(Boolean);
  if (error) throw error;
}

/** Like `requestAll`, but ignores errors. */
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
