import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';

/**
 * The member service has no link for the member, or the challenge programme no record. Either way
 * there are no challenges.
 */
export const isOutsideChallengeProgramme = (state: AppState) =>
  state.energyservice.user.isUnknown ||
  (!domain.selectors.externalService.corvane_lumadex.getWebViewId(state) &&
    domain.selectors.externalService.external.areLinksKnown(state));
