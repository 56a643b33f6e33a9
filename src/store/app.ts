import { createAppStore, type AppState } from './createAppStore';

/** The app's one store. Screens reach it through react-redux; this is for code that is no screen. */
export const { store, persistence } = createAppStore();

export const getState = <Result>(selector: (state: AppState) => Result): Result =>
  selector(store.getState());

export const globalDispatch = store.dispatch;
