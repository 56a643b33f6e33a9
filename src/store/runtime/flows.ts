import type { Action } from '@reduxjs/toolkit';
import isSame from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { fork as forkEffect, type ForkEffect } from 'redux-saga/effects';
import { call, cancel, fork, join, put, race, take } from 'typed-redux-saga';

import { resolveWithoutResult, toKeys } from './awaitedRequests';
import type { RequestAction } from './requestActions';
import { memberSignedOut } from './signedOut';

/** What a worker returns when there was nothing to do: neither success nor failure goes out. */
export const NOTHING = Symbol('nothing');

/** What it returns becomes the success, what it throws becomes the failure. */
export type Worker<Payload, Result> = (
  payload: Payload,
  request: RequestAction<Payload>,
) => Generator<unknown, Result | typeof NOTHING>;

/** Recognises an action. Every creator is one. */
interface Trigger<Taken extends Action = Action> {
  match: (action: Action) => action is Taken;
}

/** A request and its two outcomes. */
export interface Operation<Payload, Result> {
  request: Trigger<RequestAction<Payload>>;
  /**
   * Goes out before the work, for an operation whose record shows that it runs. Only an outcome ends
   * that: NOTHING leaves it to another run.
   */
  begin?: (payload: Payload) => Action;
  success: (result: Result) => Action;
  failure: (error: unknown) => Action;
  /** What follows a failure that has been reported. */
  onFailure?: (error: unknown, payload: Payload) => Generator;
}

/** Actions that a flow follows without answering them. */
export interface Followed<Payload> {
  request: Trigger<RequestAction<Payload>>;
  begin?: undefined;
  success?: undefined;
  failure?: undefined;
  onFailure?: undefined;
}

type Flow<Payload, Result> = Operation<Payload, Result> | Followed<Payload>;

type PayloadOf<Creator> =
  Creator extends Trigger<infer Taken>
    ? Taken extends { payload: infer P }
      ? P
      : undefined
    : never;

/**
 * For what follows other actions: `every(on(createSite.success), function* (site) { … })`. It has no
 * outcome, and what it throws ends nothing but itself.
 */
export const on = <Triggers extends Trigger[]>(
  ...triggers: Triggers
): Followed<PayloadOf<Triggers[number]>> => ({
  request: {
    match: (action): action is RequestAction<PayloadOf<Triggers[number]>> =>
      triggers.some(({ match }) => match(action)),
  },
});

/**
 * For reading: a new request replaces the running one, and whoever awaited the old one gets the
 * outcome of the new one. With `by`, only a request for the same record replaces.
 */
export const latest = <Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
  { by = () => undefined }: OfRecord<Payload> = {},
): ForkEffect =>
  start(flow, worker, (running, payload) => ({
    replaced: running.findLast(({ request }) => by(request.payload) === by(payload)),
  }));

/**
 * For changes: a second request waits its turn and is built from the state of that turn. The same
 * change once more joins the one before it, so a double press sends one request.
 */
export const inOrder = <Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect =>
  start(flow, worker, (running, payload) => {
    // After another change the same request means to change it back, and is one of its own.
    const last = running.at(-1);
    return last && isSame(last.request.payload, payload) ? { joined: last } : { former: last };
  });

/** For changes that don't touch each other: each request has a run of its own. */
export const every = <Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect => start(flow, worker, () => ({}));

/** For flows that ask the member or run long: a request during a run shares its outcome. */
export const once = <Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
): ForkEffect => start(flow, worker, ([running]) => ({ joined: running }));

/**
 * For lists that the member can change while they load: an answer that was on its way by then would
 * undo the change, so it is asked for anew.
 */
export function* restartOnChange<Result>(
  changes: Trigger[],
  ask: () => Generator<unknown, Result>,
): Generator<unknown, Result> {
  while (true) {
    const { answer, change } = yield* race({
      answer: call(ask),
      change: take((action: Action) => changes.some(({ match }) => match(action))),
    });
    if (!change) return answer as Result;
  }
}

interface Run<Payload> {
  request: RequestAction<Payload>;
  /** The keys of everybody who waits for its outcome. */
  waiting: string[];
  isAnswered: boolean;
  task?: Task;
}

interface OfRecord<Payload> {
  /** Tells what a request is about. */
  by?: (payload: Payload) => unknown;
}

/** What a new request means for those that have no answer yet. */
type RunPlan<Payload> = (
  running: Run<Payload>[],
  payload: Payload,
) => {
  /** Answers the new one too. */
  joined?: Run<Payload>;
  /** Is given up for the new one. */
  replaced?: Run<Payload>;
  /** Ends before the new one begins. */
  former?: Run<Payload>;
};

/**
 * Takes every request. When the member's session has ended, what runs or waits ends without a word, so
 * that no late answer brings the former member's data back. What the sign-out itself starts goes on.
 */
const start = <Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
  planRun: RunPlan<Payload>,
): ForkEffect => {
  const isTaken = (action: Action) => memberSignedOut.match(action) || flow.request.match(action);
  return forkEffect(function* () {
    let runs: Run<Payload>[] = [];
    while (true) {
      const action = yield* take(isTaken);
      if (memberSignedOut.match(action)) {
        for (const { task } of runs) if (task) yield* cancel(task);
        const waiting = runs.flatMap((run) => run.waiting.splice(0));
        runs = [];
        // Beside the loop, which must hear what the sign-out itself starts.
        if (waiting.length) yield* fork(() => put(resolveWithoutResult(waiting)));
      }
      if (!flow.request.match(action)) continue;

      // One that has its answer may still have something to do.
      runs = runs.filter(({ task }) => task?.isRunning());
      const running = runs.filter(({ isAnswered }) => !isAnswered);
      const { joined, replaced, former } = planRun(running, action.payload);
      const waiting = flow.success ? toKeys(action.meta) : [];
      if (joined) {
        joined.waiting.push(...waiting);
        const { begin } = flow;
        // The trigger has brought the record to rest, though the run goes on.
        if (begin) yield* fork(() => put(begin(joined.request.payload)));
        continue;
      }
      const run: Run<Payload> = { request: action, waiting, isAnswered: false };
      if (replaced?.task) {
        waiting.push(...replaced.waiting);
        yield* cancel(replaced.task);
      }
      runs.push(run);
      run.task = yield* fork(function* () {
        try {
          if (former?.task) yield* join(former.task);
          yield* perform(flow, worker, run);
        } catch (error) {
          // Nobody else hears of it, and no other run may end with this one.
          console.error(error);
        }
      });
    }
  });
};

function* perform<Payload, Result>(
  flow: Flow<Payload, Result>,
  worker: Worker<Payload, Result>,
  run: Run<Payload>,
) {
  // Everybody is answered once, also when a reducer fails on the answer.
  const toAnswer = (outcome: Action) => {
    const thunk = run.waiting.splice(0);
    return thunk.length ? { ...outcome, meta: { thunk } } : outcome;
  };
  const { request } = run;
  const { payload } = request;
  try {
    if (flow.begin) yield* put(flow.begin(payload));
    const result = yield* worker(payload, request);
    run.isAnswered = true;
    if (result === NOTHING) yield* put(resolveWithoutResult(run.waiting.splice(0)));
    else if (flow.success) yield* put(toAnswer(flow.success(result)));
  } catch (error) {
    run.isAnswered = true;
    if (!flow.failure) throw error;
    yield* put(toAnswer(flow.failure(error)));
    if (flow.onFailure) yield* flow.onFailure(error, payload);
  }
}
