import type { PayloadAction } from '@reduxjs/toolkit';

import { toFailure } from '@/store/runtime/requestActions';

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

export interface AsyncFailureAction<Payload = undefined> extends PayloadAction<Payload> {
  error: unknown;
}

type Extra<State, Action> = (state: State, action: Action) => void;

interface Options<Name extends string, Payload, Result, State> {
  name: Name;
  reducer?: Extra<State, PayloadAction<Payload>>;
  requestReducer?: Extra<State, PayloadAction<Payload>>;
  successReducer?: Extra<State, PayloadAction<Result>>;
  failureReducer?: Extra<State, AsyncFailureAction>;
}

type AsyncReducers<Name extends string, Payload, Result, State> = Record<
  Name | `${Name}Request`,
  (state: State, action: PayloadAction<Payload>) => void
> &
  Record<`${Name}Success`, (state: State, action: PayloadAction<Result>) => void> &
  Record<
    `${Name}Failure`,
    {
      reducer: (state: State, action: AsyncFailureAction) => void;
      prepare: (error: unknown) => { payload: undefined; error: unknown };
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
  State extends Record<Name, AsyncState> = Record<Name, AsyncState>,
>({
  name,
  reducer,
  requestReducer,
  successReducer,
  failureReducer,
}: Options<Name, Payload, Result, State>): AsyncReducers<Name, Payload, Result, State> => {
  const write = (state: State, record: AsyncState) => {
    (state as Record<string, AsyncState>)[name] = record;
  };
  return {
    [name]: (state: State, action: PayloadAction<Payload>) => {
      write(state, initialAsyncState);
      reducer?.(state, action);
    },
    [`${name}Request`]: (state: State, action: PayloadAction<Payload>) => {
      const { loadingLabel = '' } = (action.payload ?? {}) as { loadingLabel?: string };
      write(state, { ...initialAsyncState, loading: true, loadingLabel });
      requestReducer?.(state, action);
    },
    [`${name}Success`]: (state: State, action: PayloadAction<Result>) => {
      write(state, initialAsyncState);
      successReducer?.(state, action);
    },
    [`${name}Failure`]: {
      prepare: (error: unknown) => ({ payload: undefined, error }),
      reducer: (state: State, action: AsyncFailureAction) => {
        write(state, { ...initialAsyncState, failure: true, error: toFailure(action.error) });
        failureReducer?.(state, action);
      },
    },
  } as unknown as AsyncReducers<Name, Payload, Result, State>;
};
