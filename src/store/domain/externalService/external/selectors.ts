import { createSelector } from '@reduxjs/toolkit';

import type { ExternalInfo } from '@/api/external';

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

const getExternalInfo = (state: ExternalRoot, props?: ServiceProps): Partial<ExternalInfo> =>
  getExternalInfoByServiceId(state)[getServiceId(state, props) ?? ''] ?? noRecord;

/** What opens a service for the home; without a link both values are absent. */
const getHeaders = createSelector(getExternalInfo, ({ siteId, authKey }) => ({ siteId, authKey }));

const getExternalOption = (state: ExternalRoot, props?: ServiceProps): Partial<StoredOption> =>
  getExternalOptionByServiceId(state)[getServiceId(state, props) ?? ''] ?? noRecord;

export const selector = {
  getServiceId,
  getExternalInfoByServiceId,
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
