import * as action from './actions';
import { ruleFlow } from './flow';
import { ruleReducer } from './reducer';
import { selector } from './selectors';

/** The services that the platform runs on the member's sensors. */
export const ruleModule = { reducer: ruleReducer, action, saga: ruleFlow, selector };
