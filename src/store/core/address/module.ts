import { call } from 'typed-redux-saga';

import type { AddressRecord } from '@/api/address';
import { coreApi } from '@/api/coreApi';
import { toActionType } from '@/store/runtime/actionTypes';
import { latest } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

const fetchZipcodes = toRequestActions<{ zipcode: string }, AddressRecord[]>(
  toActionType('address', 'core').FETCH_LIST,
  { awaited: true },
);

/** Looks up which places a postal code stands for. */
export const coreAddressModule = {
  action: { fetchZipcodes },
  saga: [
    latest(fetchZipcodes, function* ({ zipcode }) {
      return yield* call(coreApi.address.fetchZipcodes, zipcode);
    }),
  ],
};
