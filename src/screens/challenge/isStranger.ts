import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';

/** The member service doesn't know the member, and has no challenges for them. */
export const isStranger = (state: AppState) =>
  !domain.selectors.externalService.corvane_lumadex.getWebViewId(state) &&
  domain.selectors.externalService.external.areLinksKnown(state);
