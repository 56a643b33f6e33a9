import { ORVEL_API } from '@/config/envMap';

import { toList, toRecord } from './answers';
import { apiWrapper } from './apiWrapper';
import { path } from './path';
import type { SiteRecord } from './site';

type Fields = Record<string, unknown>;

/** What belongs to the member or their machines, not to the link. The only part that the app writes. */
export interface ExternalServiceOption extends Fields {
  web_view_id?: string;
  /** YYYYMMDD */
  e_coupon_exchange_date?: string;
  deviceOptions?: Record<string, Fields>;
}

/** The link between a home and another service. */
export interface ExternalInfo {
  id: string;
  serviceId: string;
  siteId: string;
  /** Opens the service for this home. */
  authKey?: string;
}

export interface ExternalServiceRecord extends ExternalInfo {
  /** Where and how the link was made. */
  setting?: Fields & { device_unique_id?: string };
  option?: ExternalServiceOption;
}

export interface LinkPlace {
  siteId: string;
  externalId: string;
}

export interface EcoTimer {
  functionId: string;
  functionName: string;
  /** Seconds until the function is switched off. */
  delay: number;
  deviceId?: string;
  deviceName?: string;
}

export const msecToSec = (milliseconds: number) => milliseconds / 1000;

const toPlace = ({ siteId, externalId }: LinkPlace) =>
  path`/sites/${siteId}/externals/${externalId}`;

export const externalApi = {
  fetchExternals: async (siteId: string) =>
    toList<ExternalServiceRecord>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/externals`),
      'id',
      'serviceId',
    ),
  deleteExternal: (link: LinkPlace, sharedSiteType?: SiteRecord['sharedSiteType']) =>
    apiWrapper.del(ORVEL_API, (sharedSiteType === 'resident' ? '/resident' : '') + toPlace(link)),
  updateExternalOption: async (
    body: LinkPlace & { serviceId: string; option: ExternalServiceOption },
  ) =>
    toRecord<{ option: ExternalServiceOption }>(
      await apiWrapper.put(ORVEL_API, toPlace(body), { body }),
      'option',
    ),
  createEcoTimer: (link: LinkPlace, body: EcoTimer) =>
    apiWrapper.post(ORVEL_API, `${toPlace(link)}/ecoTimer`, { body }),
  deleteEcoTimer: (link: LinkPlace, body: Pick<EcoTimer, 'functionId' | 'deviceId'>) =>
    apiWrapper.del(ORVEL_API, `${toPlace(link)}/ecoTimer`, { body }),
};
