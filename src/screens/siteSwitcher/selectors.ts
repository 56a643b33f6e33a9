import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';
import { domain } from '@/store/domain';

/** The maximum number of homes in the fan. */
const FAN_SIZE = 3;

/** The other homes to which the member can switch. */
export const getFanSiteIds = createSelector(
  [
    core.selectors.site.getSites,
    core.selectors.site.getSelectedSiteId,
    domain.selectors.sharedSite.shared.getSharedMap,
  ],
  (sites, selectedSiteId, shared) =>
    sites
      .filter(({ id, sharedSiteType }) => {
        const entry = (shared as Record<string, { visible?: boolean } | undefined>)[id];
        return sharedSiteType === 'owner' || entry?.visible === true;
      })
      .map(({ id }) => id)
      .filter((id) => id !== selectedSiteId)
      .slice(0, FAN_SIZE),
);
