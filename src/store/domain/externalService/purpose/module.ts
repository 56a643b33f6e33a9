import { combineReducers } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import { inOrder } from '@/store/runtime/flows';

import { DOMAIN_CONSTANT } from '../../constant';
import { createMachineFlows } from '../appliance/flows';
import { createHomeRecordReducer } from '../appliance/homeRecord';
import { headersOfHome } from '../flowSteps';
import { createCardReducer, resetWithLink } from '../group';
import * as action from './actions';
import { purposeSelectors } from './selectors';

const { purpose } = apiClients;
const { PURPOSE } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;
const { asking, telling } = createMachineFlows(PURPOSE);

const functionInfo = { fetch: action.fetchFunctionInfo, save: action.saveFunctionInfo };

const saga: ForkEffect[] = [
  asking(functionInfo, purpose.getFunctionInfo),
  telling(action.putFunctionOperation, purpose.putFunctionOperation),
  inOrder(action.accountCancel, function* () {
    return yield* call(purpose.accountCancel, yield* headersOfHome(PURPOSE));
  }),
];

/** Another make of water heaters, which tells everything in one record. */
export const purposeModule = {
  reducer: resetWithLink(
    PURPOSE,
    combineReducers({
      card: createCardReducer(PURPOSE),
      functionInfo: createHomeRecordReducer(functionInfo),
    }),
  ),
  action,
  saga,
  selector: purposeSelectors,
};
