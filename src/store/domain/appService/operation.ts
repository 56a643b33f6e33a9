import type { PayloadAction } from '@reduxjs/toolkit';

import { toError, toFailure, type RequestMeta } from '@/store/runtime/requestActions';

/** How a request or a flow of several stands. */
export interface AppServiceAsyncState {
  loading: boolean;
  failure: boolean;
  error: unknown;
}

export const idle: AppServiceAsyncState = { loading: false, failure: false, error: null };

type Done<Payload> = PayloadAction<Payload, string, RequestMeta | undefined>;

type Operation<Name extends string, Payload, Result, State> = Record<
  Name,
  (state: State, action: PayloadAction<Payload>) => void
> &
  Record<`${Name}Request`, (state: State, action: PayloadAction<void>) => void> &
  Record<
    `${Name}Success`,
    {
      reducer: (state: State, action: Done<Result>) => void;
      prepare: (
        result: Result,
        meta?: RequestMeta,
      ) => { payload: Result; meta: RequestMeta | undefined };
    }
  > &
  Record<
    `${Name}Failure`,
    {
      reducer: (state: State, action: Done<Error>) => void;
      prepare: (
        error: unknown,
        meta?: RequestMeta,
      ) => { payload: Error; error: true; meta: RequestMeta | undefined };
    }
  >;

/**
 * The four case reducers of an operation, for a slice that keeps its record under the same name:
 * NAME resets, NAMERequest marks it as running, NAMESuccess and NAMEFailure end it.
 */
export const createOperation =
  <State, Payload = void, Result = void>() =>
  <const Name extends string>(
    name: Name,
    save?: (state: State, result: Result) => void,
  ): Operation<Name, Payload, Result, State> => {
    const write = (state: State, record: Partial<AppServiceAsyncState>) => {
      (state as Record<string, AppServiceAsyncState>)[name] = { ...idle, ...record };
    };
    return {
      [name]: (state: State) => write(state, {}),
      [`${name}Request`]: (state: State) => write(state, { loading: true }),
      [`${name}Success`]: {
        prepare: (payload: Result, meta?: RequestMeta) => ({ payload, meta }),
        reducer: (state: State, { payload }: Done<Result>) => {
          write(state, {});
          save?.(state, payload);
        },
      },
      [`${name}Failure`]: {
        prepare: (error: unknown, meta?: RequestMeta) => ({
          payload: toError(error),
          error: true,
          meta,
        }),
        reducer: (state: State, { payload }: Done<Error>) =>
          write(state, { failure: true, error: toFailure(payload) }),
      },
    } as unknown as Operation<Name, Payload, Result, State>;
  };
