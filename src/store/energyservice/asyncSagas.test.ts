import {
  combineReducers,
  createSlice,
  legacy_createStore as createStore,
  applyMiddleware,
} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { all } from 'redux-saga/effects';

import { createAsyncReducers, initialAsyncState } from '../runtime/asyncReducers';
import { createAsyncSagas, performRace } from './asyncSagas';
import { dialogSlice } from './ui/dialog';

const slice = createSlice({
  name: 'test.work',
  initialState: { fetch: initialAsyncState, results: [] as string[] },
  reducers: {
    ...createAsyncReducers<
      'fetch',
      { loadingLabel?: string; errorIs?: 'claimed' | 'left' | 'too hard' },
      string,
      { fetch: typeof initialAsyncState; results: string[] }
    >({ name: 'fetch', successReducer: ({ results }, { payload }) => void results.push(payload) }),
  },
});
const { fetch } = slice.actions;

type Options = Parameters<typeof createAsyncSagas<typeof slice.actions>>[1][number];

const start = (options: Partial<Pick<Options, 'hideLoading'>> = {}) => {
  const dialogs: string[] = [];
  let respond: () => void = () => {};
  const saga = createSagaMiddleware();
  const store = createStore(
    combineReducers({
      work: slice.reducer,
      dialog: (state = null, { type }: { type: string }) => {
        if (type === dialogSlice.actions.showDialog.type) dialogs.push(type);
        return state;
      },
    }),
    applyMiddleware(saga),
  );
  saga.run(function* () {
    yield all(
      createAsyncSagas(slice.actions, [
        {
          pattern: fetch.type,
          *worker({ payload: { errorIs } }) {
            yield new Promise<void>((resolve) => (respond = resolve));
            if (errorIs) throw new Error(errorIs);
            return 'done';
          },
          *errorHandler({ message }: Error) {
            if (message === 'too hard') throw new Error('broken');
            return message === 'claimed';
          },
          ...options,
        },
      ]),
    );
  });
  const run = (payload: ReturnType<typeof fetch>['payload']) => {
    const waiting = saga.run(function* () {
      try {
        return yield* performRace(fetch, payload);
      } catch (error) {
        return error;
      }
    });
    return { outcome: waiting.toPromise(), respond: () => respond() };
  };
  return { store, run, dialogs, record: () => store.getState().work.fetch };
};

test('sets the status to loading until the result arrives, except with `hideLoading`', async () => {
  const { store, run, record } = start();
  const { outcome, respond } = run({ loadingLabel: 'Wait' });
  expect(record()).toEqual({ ...initialAsyncState, loading: true, loadingLabel: 'Wait' });
  // A second trigger starts no second run, and the status is still loading.
  store.dispatch(fetch({}));
  expect(record()).toEqual({ ...initialAsyncState, loading: true, loadingLabel: 'Wait' });
  respond();
  expect(await outcome).toBe('done');
  expect(store.getState().work).toEqual({ fetch: initialAsyncState, results: ['done'] });

  const hidden = start({ hideLoading: true });
  void hidden.run({});
  expect(hidden.record()).toEqual(initialAsyncState);
});

test.each([
  ['claimed', 0],
  ['left', 1],
  ['too hard', 2],
] as const)(
  'shows the common dialog if `errorHandler` does not deal with the error (%s: %i dialogs)',
  async (errorIs, shown) => {
    const { run, record, dialogs } = start();
    const { outcome, respond } = run({ errorIs });
    respond();
    expect(await outcome).toEqual(new Error(errorIs));
    expect(record()).toEqual({ ...initialAsyncState, failure: true, error: { message: errorIs } });
    expect(dialogs).toHaveLength(shown);
  },
);
