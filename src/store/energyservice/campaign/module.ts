import { campaignVisibilityFlow } from './campaignVisibility';
import { campaignFlow } from './flow';
import { campaignSelectors } from './selectors';
import { campaignSlice } from './slice';

/** Offers that show as cards and popups for a while. */
export const campaignModule = {
  slice: campaignSlice,
  saga: [...campaignFlow, ...campaignVisibilityFlow],
  selector: campaignSelectors,
};
