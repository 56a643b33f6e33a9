import { createSelector } from '@reduxjs/toolkit';

import { orExample } from '@/examples';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import type { TextKey } from '@/translations';
import { checkSiteAuthorization } from '@/view/components/siteAuthorization';

import { EXTERNAL_SERVICES } from './externalServices';

/** A service that the home can be linked to. */
export interface ExternalCategory {
  /** The service's id. */
  pack: string;
  label: string;
  title?: TextKey;
  desc: readonly TextKey[];
}

const services: ExternalCategory[] = Object.values(EXTERNAL_SERVICES).map(({ id, ...texts }) => ({
  ...texts,
  pack: id,
}));

/** Members who may not link services only see linked ones. Example data have every service. */
export const getExternalCategories = orExample(
  createSelector(
    [
      domain.selectors.userInitial.getShowExternalServices,
      core.selectors.site.getSelectedSite,
      domain.selectors.externalService.external.getLinksOfHome,
    ],
    (shown, site, links) =>
      services.filter(({ pack }) => {
        const { create, external_link: canLink } = checkSiteAuthorization({
          site,
          externalInfo: { serviceId: pack },
        });
        return shown.includes(pack) && (create || canLink || !!links[pack]?.authKey);
      }),
  ),
  () => services,
);
