import isSame from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { fork as forkEffect, type ForkEffect } from 'redux-saga/effects';
import { cancel, fork, put, take } from 'typed-redux-saga';

import { release, toKeys } from './awaitedRequests';
import type { FailureAction, RequestAction, RequestMeta } from './requestActions';
import { SIGN_OUT } from './signedOut';

/** What a worker returns when there was nothing to do: neither success nor failure goes out. */
export const NOTHING = Symbol('nothing');

/** What it returns becomes the success, what it throws becomes the failure. */
export type Worker<Payload, Result> = (
  payload: Payload,
  request: RequestAction<Payload>,
) => Generator<unknown, Result | typeof NOTHING>;

interface Actions<Payload, Result> {
  // A method's parameters fit both ways, so that marked and unmarked requests are accepted.
  request: { type: string; (...payload: never[]): { payload: Payload } };
  success: (result: Result, meta?: RequestMeta) => RequestAction<Result>;
  failure: (error: unknown, meta?: RequestMeta) => FailureAction;
}

/** One run of a worker, with the keys of everybody who waits for its outcome. */
interface Run<Payload> {
  request: RequestAction<Payload>;
  waiting: string[];
  task?: Task;
}

/**
 * For reading: a new request replaces the running one, and whoever awaited the old one gets the
 * outcome of the new one. With `by`, only a request for the same record replaces.
 */
export const latest = <Payload, Result>(
  actions: Actions<Payload, Result>,
  worker: Worker<Payload, Result>,
  { by = () => undefined }: { by?: (payload: Payload) => unknown } = {},
): ForkEffect => {
  const runs = new Map<unknown, Run<Payload>>();
  return watch(actions, runs, function* (request) {
    const key = by(request.payload);
    const former = runs.get(key);
    const run = toRun(request);
    if (former) {
      run.waiting.push(...former.waiting);
      if (former.task) yield* cancel(former.task);
    }
    runs.set(key, run);
    run.task = yield* fork(function* () {
      yield* perform(actions, worker, run);
      if (runs.get(key) === run) runs.delete(key);
    });
  });
};

/**
 * For changes: a second request waits its turn and is built from the state of that turn. The same
 * change once more joins the one before it, so a double press sends one request.
 */
export const inOrder = <Payload, Result>(
  actions: Actions<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect => {
  const queue = new Map<unknown, Run<Payload>>();
  return watch(actions, queue, function* (request) {
    // After another change the same request means to change it back, and is one of its own.
    const last = [...queue.values()].at(-1);
    if (last && isSame(last.request.payload, request.payload)) {
      last.waiting.push(...toKeys(request.meta));
      return;
    }
    const run = toRun(request);
    const isFirst = queue.size === 0;
    queue.set(run, run);
    if (!isFirst) return;
    run.task = yield* fork(function* () {
      for (const next of queue.values()) {
        yield* perform(actions, worker, next);
        queue.delete(next);
      }
    });
  });
};

/** For changes that don't touch each other: each request has a run of its own. */
export const every = <Payload, Result>(
  actions: Actions<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect => {
  const runs = new Map<unknown, Run<Payload>>();
  return watch(actions, runs, function* (request) {
    const run = toRun(request);
    runs.set(run, run);
    run.task = yield* fork(function* () {
      yield* perform(actions, worker, run);
      runs.delete(run);
    });
  });
};

/** For flows that ask the member or run long: a request during a run shares its outcome. */
export const once = <Payload, Result>(
  actions: Actions<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect => {
  const runs = new Map<unknown, Run<Payload>>();
  return watch(actions, runs, function* (request) {
    const running = runs.get(undefined);
    if (running) {
      running.waiting.push(...toKeys(request.meta));
      return;
    }
    const run = toRun(request);
    runs.set(undefined, run);
    run.task = yield* fork(function* () {
      yield* perform(actions, worker, run);
      runs.delete(undefined);
    });
  });
};

const toRun = <Payload>(request: RequestAction<Payload>): Run<Payload> => ({
  request,
  waiting: toKeys(request.meta),
});

function* perform<Payload, Result>(
  actions: Actions<Payload, Result>,
  worker: Worker<Payload, Result>,
  run: Run<Payload>,
) {
  // Read at the end: others may have joined meanwhile.
  const toMeta = () => (run.waiting.length ? { thunk: run.waiting } : undefined);
  let outcome;
  try {
    const result = yield* worker(run.request.payload, run.request);
    outcome = result === NOTHING ? release(run.waiting) : actions.success(result, toMeta());
  } catch (error) {
    outcome = actions.failure(error, toMeta());
  }
  try {
    yield* put(outcome);
  } catch (error) {
    // A reducer failed on it. Whoever waited has the answer already.
    yield* put(actions.failure(error));
  }
}

/**
 * Takes every request. When the member has signed out, what runs or waits ends without a word, so
 * that no late answer brings the former member's data back.
 */
const watch = <Payload, Result>(
  actions: Actions<Payload, Result>,
  runs: Map<unknown, Run<Payload>>,
  onRequest: (request: RequestAction<Payload>) => Generator,
): ForkEffect =>
  forkEffect(function* () {
    while (true) {
      const action = yield* take<RequestAction<Payload>>([actions.request.type, SIGN_OUT.SUCCESS]);
      if (action.type !== SIGN_OUT.SUCCESS) {
        yield* onRequest(action);
        continue;
      }
      const ended = [...runs.values()];
      runs.clear();
      for (const { task } of ended) if (task) yield* cancel(task);
      yield* put(release(ended.flatMap(({ waiting }) => waiting)));
    }
  });
