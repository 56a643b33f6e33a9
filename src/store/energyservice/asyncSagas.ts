import type { Action, PayloadAction } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call, put, take } from 'typed-redux-saga';

import { logIfBug } from '@/platform/logIfBug';
import type { AsyncFailureAction, OperationName } from '@/store/runtime/asyncReducers';
import { NOTHING, once, type Operation } from '@/store/runtime/flows';

import { commonDialogs } from './ui/commonDialogs';
import { showDialog } from './ui/dialog';

type TriggerOf<Creator> = Creator extends (...args: never[]) => infer Trigger ? Trigger : never;
type ResultOf<Creator> =
  TriggerOf<Creator> extends { payload: infer Result }
    ? [Result] extends [undefined]
      ? void
      : Result
    : never;

type ErrorHandler = (error: never, payload: never) => Generator;

interface EntryOf<Actions, Name extends string> {
  /** The type of the trigger; its last part names the operation. */
  pattern: `${string}/${Name}`;
  worker: (
    trigger: TriggerOf<Actions[Name & keyof Actions]>,
  ) => Generator<unknown, ResultOf<Actions[`${Name}Success` & keyof Actions]> | typeof NOTHING>;
  /** One of the ways to run a flow. */
  takeForkEffect?: typeof once;
  /** Gets the error and the trigger's payload. Returns true if it has dealt with the error. */
  errorHandler?: ErrorHandler;
  /** Doesn't set the status to loading while the worker runs. */
  hideLoading?: boolean;
}

type Entry<Actions> = {
  [Name in OperationName<Actions>]: EntryOf<Actions, Name>;
}[OperationName<Actions>];

type Creators = Record<
  string,
  ((payload?: unknown) => Action) & Operation<unknown, unknown>['request']
>;

/**
 * Returns a flow for each operation of a slice made with `createAsyncReducers`. Errors that
 * `errorHandler` doesn't deal with go to the common dialog.
 */
export const createAsyncSagas = <Actions extends object>(
  actions: Actions,
  entries: Entry<Actions>[],
): ForkEffect[] =>
  entries.map(({ pattern, worker, takeForkEffect = once, errorHandler, hideLoading }) => {
    const name = pattern.slice(pattern.lastIndexOf('/') + 1);
    const creators = actions as Creators;
    const operation: Operation<unknown, unknown> = {
      request: creators[name]!,
      // Without `begin`, the status stays idle, because the trigger has reset it.
      begin: hideLoading ? undefined : creators[`${name}Request`]!,
      success: creators[`${name}Success`]!,
      failure: creators[`${name}Failure`]!,
      *onFailure(error, payload) {
        if (!(yield* isHandled(error, payload, errorHandler))) yield* showCommonError(error);
      },
    };
    return takeForkEffect(operation, (_payload, trigger) => worker(trigger as never));
  });

function* isHandled(
  error: unknown,
  payload: unknown,
  handler: ErrorHandler | undefined,
): Generator<unknown, boolean> {
  if (!handler) return false;
  try {
    return (yield* call(handler, error as never, payload as never)) === true;
  } catch (handlerError) {
    logIfBug(handlerError);
    yield* showCommonError(handlerError);
    return false;
  }
}

function* showCommonError(error: unknown) {
  yield* put(showDialog({ dialog: commonDialogs.commonError(error) }));
}

/** For operations whose callers deal with errors themselves. */
export function* suppressErrorDialog(): Generator<never, true> {
  return true;
}

/** Triggers an operation and waits for its next result, even if another trigger caused that. */
export function* performRace<Payload>(
  creator: ((payload: Payload) => Action) & { type: string },
  payload: Payload,
): Generator<unknown, unknown> {
  yield* put(creator(payload));
  const outcome = yield* take<PayloadAction<unknown> & Partial<AsyncFailureAction>>([
    `${creator.type}Success`,
    `${creator.type}Failure`,
  ]);
  if (outcome.type.endsWith('Failure')) throw outcome.error;
  return outcome.payload;
}
