import * as action from './actions';
import { uiReducer } from './reducer';
import { uiSaga } from './saga';
import { uiSelectors } from './selectors';

/** What the screens remember beyond their own time. */
export const uiModule = { reducer: uiReducer, action, saga: uiSaga, selector: uiSelectors };
