import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { takeEvery, takeLatest, takeLeading, type ForkEffect } from 'redux-saga/effects';
import { call, put, race, take } from 'typed-redux-saga';

import { SIGN_OUT } from '@/store/runtime/signedOut';

import { commonDialogs } from '../ui/commonDialogs';
import { showDialog } from '../ui/dialog';
import type { AsyncFailureAction } from './asyncState';

type Trigger = PayloadAction<never> | Action;
type Worker = (trigger: never) => Generator;
type Creator = (...args: never[]) => Action;

interface Entry {
  /** The type of the trigger; its last part names the operation. */
  pattern: string;
  worker: Worker;
  /** The actions of the slice that keeps the operation's record, when it is another one. */
  actions?: object;
  /** How a second trigger during a run is taken; by default it is dropped. */
  takeForkEffect?: typeof takeLeading | typeof takeLatest | typeof takeEvery;
  /** Returns true when it has dealt with the error itself. */
  errorHandler?: (error: never) => Generator;
  hideLoading?: boolean;
}

/** A watcher for each operation: it marks the record as running, works, and reports the outcome. */
export const createAsyncSagas = (actions: object, entries: Entry[]): ForkEffect[] =>
  entries.map((entry) => {
    const name = entry.pattern.slice(entry.pattern.lastIndexOf('/') + 1);
    const creators = (entry.actions ?? actions) as Record<string, Creator & { type: string }>;
    const report = (suffix: string, value: unknown) =>
      creators[`${name}${suffix}`]!(value as never);

    const run = function* (trigger: Trigger): Generator {
      try {
        const payload = 'payload' in trigger ? trigger.payload : undefined;
        yield* put(report(entry.hideLoading ? '' : 'Request', payload));
        yield* put(report('Success', yield* entry.worker(trigger as never)));
      } catch (error) {
        yield* put(report('Failure', error));
        if (!(yield* isHandled(entry, error))) yield* showCommonError(error);
      }
    };
    // No late answer brings a former member's data back.
    const flow = function* (trigger: Trigger): Generator {
      yield* race([call(run, trigger), take(SIGN_OUT.SUCCESS)]);
    };
    return (entry.takeForkEffect ?? takeLeading)(creators[name]!.type, flow) as ForkEffect;
  });

function* isHandled(entry: Entry, error: unknown): Generator<unknown, boolean> {
  if (!entry.errorHandler) return false;
  try {
    return (yield* call(entry.errorHandler, error as never)) === true;
  } catch (handlerError) {
    yield* showCommonError(handlerError);
    return false;
  }
}

function* showCommonError(error: unknown) {
  yield* put(showDialog({ dialog: commonDialogs.commonError(error) }));
}

/** For operations whose failure concerns only those who wait for them. */
export function* staySilent(): Generator<never, true> {
  return true;
}

/** Triggers an operation and waits for its outcome, whichever run it comes from. */
export function* performRace<Payload>(
  creator: ((payload: Payload) => Action) & { type: string },
  payload: Payload,
): Generator<unknown, unknown> {
  yield* put(creator(payload));
  return yield* outcomeOf(creator.type);
}

/** The result of the next success of an operation; its next failure is thrown. */
export function* outcomeOf(type: string): Generator<unknown, unknown> {
  const action = yield* take<PayloadAction<unknown> & Partial<AsyncFailureAction>>([
    `${type}Success`,
    `${type}Failure`,
  ]);
  if (action.type.endsWith('Failure')) throw action.error;
  return action.payload;
}
