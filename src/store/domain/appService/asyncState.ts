import type { AsyncState } from '@/store/runtime/asyncReducers';

/** How a request or a flow of several stands. */
export type AppServiceAsyncState = Omit<AsyncState, 'loadingLabel'>;

export const idle: AppServiceAsyncState = { loading: false, failure: false, error: null };
