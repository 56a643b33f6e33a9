import { createAsyncSagas } from '../asyncSagas';
import { drDemandSlice } from './slices';

const { fetchDrDemands, fetchDrDemandsForPopup } = drDemandSlice.actions;

function* nothing() {}

/**
 * Operations that other flows wait for and whose server side isn't called yet: they end at once,
 * with nothing stored.
 */
export const drDemandFlow = createAsyncSagas(drDemandSlice.actions, [
  { pattern: fetchDrDemands.type, worker: nothing },
  { pattern: fetchDrDemandsForPopup.type, worker: nothing },
]);
