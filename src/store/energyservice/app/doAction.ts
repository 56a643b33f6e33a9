import { NavigationService } from '@/platform/navigation';
import { askForRating } from '@/platform/storeReview';
import type { AsyncState } from '@/store/runtime/asyncReducers';

import { createAsyncSagas, staySilent } from '../asyncSagas';
import { actionSlice, type AppAction } from './action';

/** Opens a screen, or asks for a rating. */
export const doAction = ({ actionDisplayId, actionDisplayData = {}, actionRate }: AppAction) => {
  if (actionDisplayId) NavigationService.navigateByName(actionDisplayId, actionDisplayData);
  else if (actionRate) askForRating().catch(() => {});
};

const saga = createAsyncSagas(actionSlice.actions, [
  {
    pattern: actionSlice.actions.doAction.type,
    worker: function* ({ payload = {} }: { payload?: AppAction }) {
      doAction(payload);
      return { ...payload };
    },
    errorHandler: staySilent,
  },
]);

interface Root {
  energyservice: { app: { action: { doAction: AsyncState } } };
}

export const actionModule = {
  slice: actionSlice,
  saga,
  selector: { doActionState: (root: Root) => root.energyservice.app.action.doAction },
};
