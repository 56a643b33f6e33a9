import { combineReducers } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';

import { apiClients } from '@/api/apiClients';
import { latest } from '@/store/runtime/flows';
import { sendTogether } from '@/store/runtime/sending';

import { DOMAIN_CONSTANT } from '../../constant';
import { createMachineFlows } from '../appliance/flows';
import { createHomeRecordReducer } from '../appliance/homeRecord';
import { createCardReducer, resetWithLink } from '../group';
import * as action from './actions';
import { noritzSelectors } from './selectors';

const { noritz } = apiClients;
const { NORITZ } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;
const { asking, telling } = createMachineFlows(NORITZ);

const supply = { fetch: action.fetchSupplyState, save: action.saveSupplyState };
const bath = { fetch: action.fetchBathState, save: action.saveBathState };
const floorAir = { fetch: action.fetchFloorAirState, save: action.saveFloorAirState };
const allFunction = { fetch: action.fetchAllFunctionState, save: action.saveAllFunctionState };

const saga: ForkEffect[] = [
  latest(action.fetchBathDatas, () =>
    sendTogether(action.fetchSupplyState.request(), action.fetchBathState.request()),
  ),
  asking(supply, noritz.getWaterSupplyState),
  asking(bath, noritz.getBathState),
  asking(floorAir, noritz.getFloorAirState),
  asking(allFunction, noritz.getAllFunctionState),
  telling(action.editRCOperation, noritz.editRCOperation),
  telling(action.editHeatingBath, noritz.editHeatingBath),
  telling(action.editReHeatingBath, noritz.editReHeatingBath),
  telling(action.editFloorAir, noritz.editFloorAir),
];

/** A water heater that runs the bath and warms the floors. */
export const noritzModule = {
  reducer: resetWithLink(
    NORITZ,
    combineReducers({
      card: createCardReducer(NORITZ),
      supply: createHomeRecordReducer(supply),
      bath: createHomeRecordReducer(bath),
      floorAir: createHomeRecordReducer(floorAir),
      allFunction: createHomeRecordReducer(allFunction),
    }),
  ),
  action,
  saga,
  selector: noritzSelectors,
};
