import type { AsyncState } from '@/store/runtime/asyncReducers';

/** The status of a request, or of a flow with several requests. */
export type AppServiceAsyncState = Omit<AsyncState, 'loadingLabel'>;

export const idle: AppServiceAsyncState = { loading: false, failure: false, error: null };
