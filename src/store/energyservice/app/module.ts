import { createSlice } from '@reduxjs/toolkit';

import { NavigationService } from '@/platform/navigation';
import { askForRating } from '@/platform/storeReview';
import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';
import { combineModules } from '@/store/runtime/modules';

import { createAsyncSagas, suppressErrorDialog } from '../asyncSagas';

interface AppAction {
  actionDisplayId?: string;
  actionDisplayData?: object;
  actionRate?: boolean;
}

export const actionSlice = createSlice({
  name: 'energyservice.action',
  initialState: { doAction: initialAsyncState, autoSignIn: initialAsyncState },
  reducers: createAsyncReducers<'doAction', AppAction, AppAction>({ name: 'doAction' }),
});

const authSlice = createSlice({
  name: 'energyservice.app.auth',
  initialState: {
    signIn: initialAsyncState,
    resendSignIn: initialAsyncState,
    confirmSignIn: initialAsyncState,
    signOut: initialAsyncState,
  },
  reducers: {
    ...createAsyncReducers({ name: 'signIn' }),
    ...createAsyncReducers({ name: 'resendSignIn' }),
    ...createAsyncReducers({ name: 'confirmSignIn' }),
    ...createAsyncReducers({ name: 'signOut' }),
  },
});

/** Events of the whole app: it returns to the foreground, or another screen gets the focus. */
export const stateSlice = createSlice({
  name: 'energyservice.app.state',
  initialState: {
    init: initialAsyncState,
    foreground: initialAsyncState,
    focus: initialAsyncState,
  },
  reducers: {
    ...createAsyncReducers({ name: 'init' }),
    ...createAsyncReducers<'foreground', object>({ name: 'foreground' }),
    /** Dispatched beside `foreground` after minutes in the background. */
    backFromAway: () => {},
    ...createAsyncReducers<'focus', { screen: string }>({ name: 'focus' }),
  },
});

type StateOf<Slice extends { getInitialState: () => unknown }> = ReturnType<
  Slice['getInitialState']
>;

interface Root {
  energyservice: {
    app: {
      action: StateOf<typeof actionSlice>;
      auth: StateOf<typeof authSlice>;
      state: StateOf<typeof stateSlice>;
    };
  };
}

/** Opens a screen, or asks for a rating. */
const doAction = ({ actionDisplayId, actionDisplayData = {}, actionRate }: AppAction) => {
  if (actionDisplayId) NavigationService.navigateByName(actionDisplayId, actionDisplayData);
  else if (actionRate) askForRating().catch(() => {});
};

/** Actions and events that belong to no single feature. */
export const appModule = combineModules({
  auth: { slice: authSlice, selector: { state: (root: Root) => root.energyservice.app.auth } },
  state: {
    slice: stateSlice,
    selector: {
      state: (root: Root) => root.energyservice.app.state,
      initState: (root: Root) => root.energyservice.app.state.init,
      focusState: (root: Root) => root.energyservice.app.state.focus,
    },
  },
  action: {
    slice: actionSlice,
    saga: createAsyncSagas(actionSlice.actions, [
      {
        pattern: actionSlice.actions.doAction.type,
        *worker({ payload = {} }) {
          doAction(payload);
          return { ...payload };
        },
        errorHandler: suppressErrorDialog,
      },
    ]),
    selector: { doActionState: (root: Root) => root.energyservice.app.action.doAction },
  },
});
