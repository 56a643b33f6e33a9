import { createSelector } from '@reduxjs/toolkit';

import type { ExternalInfo } from '@/api/external';

import type { CoreRoot } from '../../../core/state';
import type { ExternalRoot, StoredOption } from './state';

export interface ServiceProps {
  serviceId?: string;
  route?: { params?: { serviceId?: string } };
}

const noRecord: Record<string, never> = {};

const external = (state: ExternalRoot) => state.domain.externalService.external;

const getServiceId = (_: unknown, props?: ServiceProps) =>
  props?.serviceId || props?.route?.params?.serviceId;

const getExternalInfoByServiceId = (state: ExternalRoot) => external(state).info.byServiceId;
const getExternalSettingByServiceId = (state: ExternalRoot) => external(state).setting.byServiceId;
const getExternalOptionByServiceId = (state: ExternalRoot) => external(state).option.byServiceId;

/**
 * The links of the selected home. After a switch of homes, the stored links are those of the
 * previous home until the new ones have loaded.
 */
const getLinksOfHome = createSelector(
  [getExternalInfoByServiceId, ({ core }: CoreRoot) => core.site.selectedSiteId],
  (links, siteId): Record<string, ExternalInfo> =>
    Object.fromEntries(Object.entries(links).filter(([, link]) => link.siteId === siteId)),
);

/** Whether the links of the selected home have loaded. */
const areLinksKnown = ({ core, domain }: ExternalRoot & CoreRoot) =>
  domain.externalService.external.siteId === core.site.selectedSiteId;

const getExternalInfo = (state: ExternalRoot, props?: ServiceProps): Partial<ExternalInfo> =>
  getExternalInfoByServiceId(state)[getServiceId(state, props) ?? ''] ?? noRecord;

/** The headers for requests to a service. Without a link, both values are undefined. */
const getHeaders = createSelector(getExternalInfo, ({ siteId, authKey }) => ({ siteId, authKey }));

const getExternalOption = (state: ExternalRoot, props?: ServiceProps): Partial<StoredOption> =>
  getExternalOptionByServiceId(state)[getServiceId(state, props) ?? ''] ?? noRecord;

export const selector = {
  getServiceId,
  getExternalInfoByServiceId,
  getLinksOfHome,
  areLinksKnown,
  getExternalInfo,
  getHeaders,
  getAuthKeysByService: createSelector(getExternalInfoByServiceId, (links) =>
    Object.values(links).map(({ serviceId, authKey }) => ({ serviceId, authKey })),
  ),
  getExternalSettingByServiceId,
  getExternalSetting: (state: ExternalRoot, props?: ServiceProps) =>
    getExternalSettingByServiceId(state)[getServiceId(state, props) ?? ''] ?? noRecord,
  getExternalOptionByServiceId,
  getExternalOption,
};

/** The selectors of one service's link. */
export const selectorsOf = (serviceId: string) => {
  const props = { serviceId };
  return {
    getExternalInfo: (state: ExternalRoot) => getExternalInfo(state, props),
    getHeaders: (state: ExternalRoot) => getHeaders(state, props),
    getExternalOption: (state: ExternalRoot) => getExternalOption(state, props),
  };
};

/**
 * Like `selectorsOf`, but empty after a switch of homes, until the links of the new home have
 * loaded.
 */
export const selectorsOfHome = (serviceId: string) => {
  const link = selectorsOf(serviceId);
  const isOfHome = (state: ExternalRoot & CoreRoot) =>
    link.getExternalInfo(state).siteId === state.core.site.selectedSiteId;
  const ofHome =
    <Item>(getItem: (state: ExternalRoot) => Item) =>
    (state: ExternalRoot & CoreRoot) =>
      isOfHome(state) ? getItem(state) : noRecord;
  return {
    getExternalInfo: ofHome<Partial<ExternalInfo>>(link.getExternalInfo),
    getHeaders: ofHome<{ siteId?: string; authKey?: string }>(link.getHeaders),
    getExternalOption: ofHome<Partial<StoredOption>>(link.getExternalOption),
  };
};
