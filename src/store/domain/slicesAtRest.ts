import { createReducer } from '@reduxjs/toolkit';

const atRest = <State>(initialState: State) => createReducer(initialState, () => {});

/** The messages. */
export const timelineAtRest = atRest({
  status: { byUserId: {} },
  lastMessage: { byUserId: {} },
  lastSearch: { searchedAt: null, params: { offset: null, limit: null, start: null, end: null } },
  pastSearch: {
    searchedAt: null,
    hasMorePast: false,
    params: { offset: null, limit: null, end: null },
  },
  byMessageId: {},
});

/** Slices whose features nobody has opened yet: the tree has its whole shape from the first day. */
export const slicesAtRest = {
  data: atRest({ byType: { co2: {}, status: {} } }),
  auth: atRest({ ratoc: {} }),
  remocon: atRest({
    controlDevice: { byControlDeviceId: {} },
    remocon: { byControlDeviceId: {} },
  }),
  point: atRest({
    point: { bySiteId: {} },
    lastPoint: { byUserId: {} },
    exchange: { paypayGift: { bySiteId: {} } },
  }),
};
