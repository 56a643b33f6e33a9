import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { put } from 'typed-redux-saga';

import { toError, toStoredError } from './requestActions';

/** How one operation stands. Of an error it keeps what screens may tell, not the request. */
export interface AsyncState {
  loading: boolean;
  loadingLabel: string;
  failure: boolean;
  error: unknown;
}

export const initialAsyncState: AsyncState = {
  loading: false,
  loadingLabel: '',
  failure: false,
  error: null,
};

/** A record whose work needs no words. */
type AsyncRecord = Omit<AsyncState, 'loadingLabel'> & Partial<AsyncState>;

export interface AsyncFailureAction extends PayloadAction<unknown> {
  error: unknown;
}

type Extra<State, Action> = (state: State, action: Action) => void;

interface Options<Name extends string, Payload, Result, State> {
  name: Name;
  /** The record at rest, when it isn't the usual one. */
  state?: AsyncRecord;
  reducer?: Extra<State, PayloadAction<Payload>>;
  requestReducer?: Extra<State, PayloadAction<Payload | undefined>>;
  successReducer?: Extra<State, PayloadAction<Result>>;
  failureReducer?: Extra<State, AsyncFailureAction>;
}

type AsyncReducers<Name extends string, Payload, Result, State> = Record<
  Name,
  (state: State, action: PayloadAction<Payload>) => void
> &
  Record<`${Name}Request`, (state: State, action: PayloadAction<Payload | undefined>) => void> &
  Record<`${Name}Success`, (state: State, action: PayloadAction<Result>) => void> &
  Record<
    `${Name}Failure`,
    {
      reducer: (state: State, action: AsyncFailureAction) => void;
      prepare: (error: unknown, payload?: unknown) => { payload: unknown; error: unknown };
    }
  >;

/**
 * The four case reducers of an operation, for a slice that keeps its record under the same name:
 * NAME triggers and resets, NAMERequest marks it as running, NAMESuccess and NAMEFailure end it.
 */
export const createAsyncReducers = <
  const Name extends string,
  Payload = void,
  Result = void,
  State extends Record<Name, AsyncRecord> = Record<Name, AsyncRecord>,
>({
  name,
  state: atRest = initialAsyncState,
  reducer,
  requestReducer,
  successReducer,
  failureReducer,
}: Options<Name, Payload, Result, State>): AsyncReducers<Name, Payload, Result, State> => {
  const write = (state: State, change: Partial<AsyncState> = {}) => {
    (state as Record<string, AsyncRecord>)[name] = { ...atRest, ...change };
  };
  return {
    [name]: (state: State, action: PayloadAction<Payload>) => {
      write(state);
      reducer?.(state, action);
    },
    [`${name}Request`]: (state: State, action: PayloadAction<Payload | undefined>) => {
      const { loadingLabel = '' } = (action.payload ?? {}) as { loadingLabel?: string };
      write(state, { loading: true, ...('loadingLabel' in atRest && { loadingLabel }) });
      requestReducer?.(state, action);
    },
    [`${name}Success`]: (state: State, action: PayloadAction<Result>) => {
      write(state);
      successReducer?.(state, action);
    },
    [`${name}Failure`]: {
      // Those who follow it read the error, those who await it get the payload.
      prepare: (error: unknown, payload: unknown = toError(error)) => ({ payload, error }),
      reducer: (state: State, action: AsyncFailureAction) => {
        write(state, { failure: true, error: toStoredError(action.error) });
        failureReducer?.(state, action);
      },
    },
  } as unknown as AsyncReducers<Name, Payload, Result, State>;
};

/** The names under which a slice's actions hold whole operations. */
export type OperationName<Actions> = {
  [Name in keyof Actions & string]: `${Name}Success` extends keyof Actions ? Name : never;
}[keyof Actions & string];

type Part<Actions, Name extends string> = Actions[Name & keyof Actions];

/** The request and the outcomes of an operation that its NAMERequest starts. */
export const toOperation = <Actions extends object, Name extends OperationName<Actions>>(
  actions: Actions,
  name: Name,
) => {
  const find = <Suffix extends string>(suffix: Suffix) =>
    actions[`${name}${suffix}` as keyof Actions] as Part<Actions, `${Name}${Suffix}`>;
  return { request: find('Request'), success: find('Success'), failure: find('Failure') };
};

/** The same for an operation that NAME itself starts: its flow sends the NAMERequest. */
export const toTriggered = <Actions extends object, Name extends OperationName<Actions>>(
  actions: Actions,
  name: Name,
) => {
  const { request: begin, ...outcomes } = toOperation(actions, name);
  return { request: actions[name], begin, ...outcomes };
};

export interface Step<Result> {
  request: () => Action;
  success: (result: Result) => Action;
  failure: (error: unknown) => Action;
}

/** Work within a longer flow that has a record of its own: it shows the run and how that ended. */
export function* trackStatus<Result>(
  { request, success, failure }: Step<Result>,
  work: () => Generator<unknown, Result>,
): Generator<unknown, Result> {
  yield* put(request());
  try {
    const result = yield* work();
    yield* put(success(result));
    return result;
  } catch (error) {
    yield* put(failure(error));
    throw error;
  }
}
