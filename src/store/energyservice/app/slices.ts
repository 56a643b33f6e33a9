import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers, initialAsyncState } from '@/store/runtime/asyncReducers';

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

/** What the app as a whole goes through: it comes to the front, another screen gets the focus. */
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
    ...createAsyncReducers<'focus', { screen: string }>({ name: 'focus' }),
  },
});

type Records<Slice extends { getInitialState: () => unknown }> = ReturnType<
  Slice['getInitialState']
>;

interface Root {
  energyservice: { app: { auth: Records<typeof authSlice>; state: Records<typeof stateSlice> } };
}

export const authModule = {
  slice: authSlice,
  selector: { state: (root: Root) => root.energyservice.app.auth },
};

export const stateModule = {
  slice: stateSlice,
  selector: {
    state: (root: Root) => root.energyservice.app.state,
    initState: (root: Root) => root.energyservice.app.state.init,
    focusState: (root: Root) => root.energyservice.app.state.focus,
  },
};
