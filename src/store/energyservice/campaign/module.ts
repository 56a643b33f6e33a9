import { campaignFlow } from './flow';
import { campaignVisibilityFlow } from './campaignVisibility';
import { campaignSelectors } from './selectors';
import { campaignSlice } from './slice';

/** Offers that show as cards and popups for a while. */
export const campaignModule = {
  slice: campaignSlice,
  saga: [...campaignFlow, ...campaignVisibilityFlow],
  selector: campaignSelectors,
};
