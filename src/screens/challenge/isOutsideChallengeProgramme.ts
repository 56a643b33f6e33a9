import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';

/**
 * Whether the member can't have challenges: either there is no link to the member service, or the
 * challenge programme has no record of the member.
 */
export const isOutsideChallengeProgramme = (state: AppState) =>
  state.energyservice.user.isUnknown ||
  (!domain.selectors.externalService.corvane_lumadex.getWebViewId(state) &&
    domain.selectors.externalService.external.areLinksKnown(state));
