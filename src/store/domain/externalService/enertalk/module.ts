import * as action from './actions';
import { enertalkFlow } from './flow';
import { enertalkReducer } from './reducer';
import { enertalkSelectors } from './selectors';

/** The energy analysis of the home, and of the machines that the meter distinguishes by tags. */
export const enertalkModule = {
  reducer: enertalkReducer,
  action,
  saga: enertalkFlow,
  selector: enertalkSelectors,
};
