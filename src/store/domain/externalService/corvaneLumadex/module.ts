import { createReducer } from '@reduxjs/toolkit';

import { DOMAIN_CONSTANT } from '../../constant';
import { selectorsOf } from '../external/selectors';
import type { ExternalRoot } from '../external/state';

const selectors = selectorsOf(DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE.CORVANE_LUMADEX);

const noOptions: Record<string, Record<string, unknown>> = {};

const getWebViewId = (state: ExternalRoot) => selectors.getExternalOption(state).web_view_id;

/** The utility's own member service: it has a link, but no cards of this kind. */
export const corvaneLumadexModule = {
  reducer: createReducer({}, () => {}),
  selector: {
    ...selectors,
    getDeviceOptions: (state: ExternalRoot) =>
      selectors.getExternalOption(state).deviceOptions ?? noOptions,
    getWebViewId,
    /** What the energy service wants to know with every call. */
    getProxyDermsHeader: (state: ExternalRoot) => ({ 'X-User-Id': getWebViewId(state) }),
  },
};
