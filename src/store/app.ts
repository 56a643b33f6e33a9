import { createAppStore, type AppState } from './createAppStore';

/** The app's only store. Screens use it through react-redux, other code through this export. */
export const { store, persistence } = createAppStore();

export const getState = <Result>(selector: (state: AppState) => Result): Result =>
  selector(store.getState());

export const globalDispatch = store.dispatch;
