import { createReducer } from '@reduxjs/toolkit';

const atRest = <State>(initialState: State) => createReducer(initialState, () => {});

/** Slices whose features nobody has opened yet: the tree has its whole shape from the first day. */
export const slicesAtRest = {
  auth: atRest({ ratoc: {} }),
  remocon: atRest({
    controlDevice: { byControlDeviceId: {} },
    remocon: { byControlDeviceId: {} },
  }),
};
