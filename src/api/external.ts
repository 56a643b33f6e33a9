import { ORVEL_API } from '@/config/envMap';

import { orGone, toOptionalList, toOptionalRecord, toRecord } from './responses';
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
  /** Absent right after the link was made, until the home's links are fetched. */
  id?: string;
  serviceId: string;
  siteId: string;
  /** Opens the service for this home. */
  authKey?: string;
}

/** A link as the platform returns it when it is made or renewed. */
export interface MadeLink extends ExternalInfo {
  /** Where and how the link was made. */
  setting?: Fields & { device_unique_id?: string };
  option?: ExternalServiceOption;
}

/** A link as a home's list has it. */
export interface ExternalServiceRecord extends MadeLink {
  id: string;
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
    toOptionalList<ExternalServiceRecord>(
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
    toRecord<MadeLink>(
      await apiWrapper.post(ORVEL_API, toRoot(sharedSiteType) + path`/sites/${siteId}/externals`, {
        body,
      }),
      'authKey',
    ),
  /** Renews a link. Its former key opens nothing any more. */
  reSignIn: async (link: LinkPlace, body: { code: string }) =>
    toRecord<MadeLink>(
      await apiWrapper.put(ORVEL_API, `${toPlace(link)}/auth`, { body }),
      'authKey',
    ),
  deleteExternal: (link: LinkPlace, sharedSiteType?: Sharing, sender?: Sender) =>
    orGone(apiWrapper.del(ORVEL_API, toRoot(sharedSiteType) + toPlace(link), { sender })),
  /** Returns the option as it is stored now. What the response leaves out is as it was sent. */
  updateExternalOption: async (
    body: LinkPlace & { serviceId: string; option: ExternalServiceOption },
  ) => {
    const link = toOptionalRecord<{ option?: unknown }>(
      await apiWrapper.put(ORVEL_API, toPlace(body), { body }),
      {},
    );
    return toOptionalRecord(link.option, body.option);
  },
  createEcoTimer: (link: LinkPlace, body: EcoTimer) =>
    apiWrapper.post(ORVEL_API, `${toPlace(link)}/ecoTimer`, { body }),
  deleteEcoTimer: (link: LinkPlace, body: Pick<EcoTimer, 'functionId' | 'deviceId'>) =>
    apiWrapper.del(ORVEL_API, `${toPlace(link)}/ecoTimer`, { body }),
};
