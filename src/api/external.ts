import { ORVEL_API } from '@/config/envMap';

import { orGone, toList, toRecord } from './answers';
import { apiWrapper } from './apiWrapper';
import type { Sender } from './clients';
import { path } from './path';
import type { SiteRecord } from './site';

type Fields = Record<string, unknown>;

/** What belongs to the member or their machines, not to the link. The only part that the app writes. */
export interface ExternalServiceOption extends Fields {
  web_view_id?: string;
  /** YYYYMMDD */
  e_coupon_exchange_date?: string;
  deviceOptions?: Record<string, Fields>;
  /** When the eco timers end: by function, or by device and function. */
  ecoTimer?: Record<string, EcoTimerEnd | Record<string, EcoTimerEnd>> | null;
}

/** Milliseconds since 1970. */
export type EcoTimerEnd = number | null;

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

/** A reminder that something still runs. It switches nothing off. */
export interface EcoTimer {
  functionId: string;
  functionName: string;
  /** Seconds until the member is told. */
  delay: number;
  deviceId?: string;
  deviceName?: string;
}

export const msecToSec = (milliseconds: number) => milliseconds / 1000;

type Sharing = SiteRecord['sharedSiteType'];

const toPlace = ({ siteId, externalId }: LinkPlace) =>
  path`/sites/${siteId}/externals/${externalId}`;

/** Residents make and remove links in a place of their own. */
const toRoot = (sharedSiteType?: Sharing) => (sharedSiteType === 'resident' ? '/resident' : '');

export const externalApi = {
  fetchExternals: async (siteId: string) =>
    toList<ExternalServiceRecord>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/externals`),
      'id',
      'serviceId',
    ),
  /** Makes a link with the code that the service's page has handed out. */
  registerCode: async (
    sharedSiteType: Sharing | undefined,
    siteId: string,
    body: { serviceId: string; code: string },
  ) =>
    toRecord<ExternalServiceRecord>(
      await apiWrapper.post(ORVEL_API, toRoot(sharedSiteType) + path`/sites/${siteId}/externals`, {
        body,
      }),
      'id',
    ),
  /** Renews a link. Its former key opens nothing any more. */
  reSignIn: async (link: LinkPlace, body: { code: string }) =>
    toRecord<ExternalServiceRecord>(
      await apiWrapper.put(ORVEL_API, `${toPlace(link)}/auth`, { body }),
      'id',
    ),
  deleteExternal: (link: LinkPlace, sharedSiteType?: Sharing, sender?: Sender) =>
    orGone(apiWrapper.del(ORVEL_API, toRoot(sharedSiteType) + toPlace(link), { sender })),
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
