import { createSelector } from '@reduxjs/toolkit';

import type { SiteRecord } from '@/api/site';

import { CORE_CONSTANT } from '../constant';
import type { CoreRoot } from '../state';
import type { WelcomeImage } from './state';

export interface SiteProps {
  siteId?: string;
}

const { OWNER, INSTALLER, RESIDENT, MEMBER } = CORE_CONSTANT.SITE.SHARED_SITE_TYPE;
const ORDER = [OWNER, INSTALLER, RESIDENT, MEMBER] as const;

const noSite: Partial<SiteRecord> = {};
const noImage: WelcomeImage = {};

/** The member's own home comes first, and homes of an unknown type last. Then by age. */
export const sortSites = (sites: readonly SiteRecord[]): SiteRecord[] => {
  const rank = ({ sharedSiteType }: SiteRecord) => {
    const index = ORDER.indexOf(sharedSiteType);
    return index < 0 ? ORDER.length : index;
  };
  return [...sites].sort((a, b) => rank(a) - rank(b) || a.createdAt - b.createdAt);
};

const getBySiteId = (state: CoreRoot) => state.core.site.bySiteId;
const getImageBySiteId = (state: CoreRoot) => state.core.site.imageBySiteId;
const getSelectedSiteId = (state: CoreRoot) => state.core.site.selectedSiteId;
const getSiteIdOfProps = (_: CoreRoot, props?: SiteProps) => props?.siteId;
const getSiteId = (state: CoreRoot, props?: SiteProps) =>
  getSiteIdOfProps(state, props) ?? getSelectedSiteId(state);

const getSites = createSelector(getBySiteId, (bySiteId) =>
  // A damaged home on the phone may be null. It must not prevent the start, which replaces it.
  sortSites(Object.values(bySiteId).filter(Boolean)),
);
const getSiteIds = createSelector(getSites, (sites) => sites.map(({ id }) => id));

const siteOf = (state: CoreRoot, id: string | null | undefined): Partial<SiteRecord> =>
  getBySiteId(state)[id ?? ''] ?? noSite;
const imageOf = (state: CoreRoot, id: string | null | undefined): WelcomeImage =>
  getImageBySiteId(state)[id ?? '']?.welcome ?? noImage;

const getMainSite = (state: CoreRoot): Partial<SiteRecord> => getSites(state)[0] ?? noSite;
const getOwnerSite = (state: CoreRoot): Partial<SiteRecord> =>
  getSites(state).find(({ sharedSiteType }) => sharedSiteType === OWNER) ?? noSite;
const getSite = (state: CoreRoot, props?: SiteProps) => siteOf(state, getSiteId(state, props));
const getSelectedSite = (state: CoreRoot) => siteOf(state, getSelectedSiteId(state));

const noAttribute: NonNullable<SiteRecord['attribute']> = {};
const noAddress: NonNullable<NonNullable<SiteRecord['attribute']>['address']> = {};
const noOption: NonNullable<SiteRecord['option']> = {};

const getAttribute = (state: CoreRoot, props?: SiteProps) =>
  getSite(state, props).attribute ?? noAttribute;
const getSelectedSiteAttribute = (state: CoreRoot) =>
  getSelectedSite(state).attribute ?? noAttribute;
const getOption = (state: CoreRoot, props?: SiteProps) => getSite(state, props).option ?? noOption;

export const selector = {
  getSelectedSiteId,
  getBySiteId,
  getImageBySiteId,
  getSiteId,
  getSiteIdOfProps,
  getSites,
  getSiteIds,
  hasSite: (state: CoreRoot) => getSites(state).length > 0,
  getSite,
  getMainSite,
  getMainSiteId: (state: CoreRoot) => getMainSite(state).id,
  getOwnerSite,
  getOwnerSiteId: (state: CoreRoot) => getOwnerSite(state).id,
  getSelectedSite,
  getSharedSites: createSelector(getSites, (sites) =>
    sites.filter(({ sharedSiteType }) => sharedSiteType !== OWNER),
  ),
  getOption,
  getAttribute,
  getCustomerId: (state: CoreRoot, props?: SiteProps) => getSite(state, props).customerId,
  getSiteSetUpProfile: (state: CoreRoot, props?: SiteProps) => getOption(state, props).setUpProfile,
  getSiteAddress: (state: CoreRoot, props?: SiteProps) =>
    getAttribute(state, props).address ?? noAddress,
  getSelectedSiteAttribute,
  getSelectedSiteAddress: (state: CoreRoot) => getSelectedSiteAttribute(state).address ?? noAddress,
  getSiteImageMap: createSelector([getSiteIds, getImageBySiteId], (ids, images) =>
    Object.fromEntries(ids.map((id) => [id, images[id]?.welcome ?? noImage])),
  ),
  getSiteImage: (state: CoreRoot, props?: SiteProps) => imageOf(state, props?.siteId),
  getOwnerSiteImage: (state: CoreRoot) => imageOf(state, getOwnerSite(state).id),
  getSelectedSiteImage: (state: CoreRoot) => imageOf(state, getSelectedSiteId(state)),
};
