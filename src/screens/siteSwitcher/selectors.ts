import { createSelector } from '@reduxjs/toolkit';

import { core } from '@/store/core';
import { domain } from '@/store/domain';

/** How many homes the fan offers at a time. */
const FAN_SIZE = 3;

/** The homes that the member may change to from the selected one. */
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
