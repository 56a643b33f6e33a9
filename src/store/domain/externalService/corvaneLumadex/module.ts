import { createReducer } from '@reduxjs/toolkit';

import { DOMAIN_CONSTANT } from '../../constant';
import { fetchExternals } from '../external/actions';
import { selectorsOf } from '../external/selectors';
import type { ExternalRoot } from '../external/state';

const { CORVANE_LUMADEX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const selectors = selectorsOf(CORVANE_LUMADEX);

const noOptions: Record<string, Record<string, unknown>> = {};

interface MemberState {
  /** The member's id at the energy service. */
  web_view_id?: string;
}

interface Root {
  domain: { externalService: { corvane_lumadex: MemberState } };
}

const getWebViewId = ({ domain }: Root) => domain.externalService.corvane_lumadex.web_view_id;

/** The utility's own member service. It has a link like the other services, but no cards here. */
export const corvaneLumadexModule = {
  // Keeps the last `web_view_id`: only the member's own home has one, but it is valid for all.
  reducer: createReducer<MemberState>({}, (builder) =>
    builder.addCase(fetchExternals.success, (state, { payload }) => {
      const link = payload.links.find(({ serviceId }) => serviceId === CORVANE_LUMADEX);
      state.web_view_id = link?.option?.web_view_id ?? state.web_view_id;
    }),
  ),
  selector: {
    ...selectors,
    getDeviceOptions: (state: ExternalRoot) =>
      selectors.getExternalOption(state).deviceOptions ?? noOptions,
    getWebViewId,
    /** The header that the energy service requires in each request. */
    getProxyDermsHeader: (state: Root) => ({ 'X-User-Id': getWebViewId(state) }),
  },
};
