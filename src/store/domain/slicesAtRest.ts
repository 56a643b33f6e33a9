import { createReducer } from '@reduxjs/toolkit';

const atRest = <State>(initialState: State) => createReducer(initialState, () => {});

const idle = { loading: false, failure: false, error: null };

const externals = {
  external: {
    info: { byServiceId: {} },
    setting: { byServiceId: {} },
    option: { byServiceId: {} },
  },
  enertalk: {},
  noritz_2020: {},
  purpose_2020: {},
  sony_mfl: {},
  tamsen_energy: {},
  corvane_lumadex: {},
};

/** Slices whose features nobody has opened yet: the tree has its whole shape from the first day. */
export const slicesAtRest = {
  data: atRest({ byType: { co2: {}, status: {} } }),
  auth: atRest({ ratoc: {} }),
  service: atRest({
    rule: {
      ruleTemplate: { ids: [], byTemplateId: {} },
      ruleSetting: { bySiteId: {} },
      ruleStatus: { bySiteId: {} },
    },
    device: { bySiteId: {} },
    remocon: {
      controlDevice: { byControlDeviceId: {} },
      remocon: { byControlDeviceId: {} },
    },
    advertisement: { bySiteId: {} },
    point: {
      point: { bySiteId: {} },
      lastPoint: { byUserId: {} },
      exchange: { paypayGift: { bySiteId: {} } },
    },
  }),
  externalService: atRest(externals),
  notification: atRest({
    badge: 0,
    type: {
      push: { token: {} },
      timeline: {
        status: { byUserId: {} },
        lastMessage: { byUserId: {} },
        lastSearch: {
          searchedAt: null,
          params: { offset: null, limit: null, start: null, end: null },
        },
        pastSearch: {
          searchedAt: null,
          hasMorePast: false,
          params: { offset: null, limit: null, end: null },
        },
        byMessageId: {},
      },
    },
  }),
  weather: atRest({ bySiteId: {} }),
  tutorial: atRest({ service: { rule: { byUserId: {} } } }),
  sharedSite: atRest({ members: { bySiteId: {} }, shared: { bySiteId: {} } }),
  appService: atRest({
    user: {},
    contract: {},
    bill: {},
    sampleCoin: idle,
    sampleWallet: idle,
    visualize: { displaySetting: {}, card: { status: { electricityBill: 'error' } } },
    pointInfo: { card: { status: { point: 'error' } } },
    coupon: {},
    mimamori: {},
    weblink: {},
  }),
};
