import { combineReducers, createReducer } from '@reduxjs/toolkit';

import type { TamsenForecast, TamsenPoint } from '@/api/tamsenEnergy';

import { DOMAIN_CONSTANT } from '../../constant';
import { createCardReducer, resetWithLink } from '../group';
import * as action from './actions';
import { tamsenEnergyFlow } from './flow';
import { tamsenEnergySelectors } from './selectors';

const { TAMSEN_ENERGY } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const forecast = createReducer<action.OfHome<TamsenForecast>>({}, (builder) =>
  builder.addCase(action.saveForecast, (_, { payload }) => payload),
);
const point = createReducer<action.OfHome<TamsenPoint>>({}, (builder) =>
  builder.addCase(action.savePoint, (_, { payload }) => payload),
);

/** The power-retail service. Its cards outlast the link. */
export const tamsenEnergyModule = {
  reducer: resetWithLink(
    TAMSEN_ENERGY,
    combineReducers({
      card: createCardReducer(TAMSEN_ENERGY),
      electricity: combineReducers({ analysis: combineReducers({ forecast }) }),
      point: combineReducers({ point }),
    }),
    ['card'],
  ),
  action,
  saga: tamsenEnergyFlow,
  selector: tamsenEnergySelectors,
};
