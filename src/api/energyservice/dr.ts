import { EXTERNAL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { toOptionalList, toRecord } from '../responses';
import { path } from '../path';
import { energyserviceApiClient, type DermsHeaders } from './energyserviceApiClient';

/** A request to the member to use less, or more, electricity for a while. */
export interface DrDemand {
  drDemandId: string;
  /** "1" to save, "2" to shift. Absent means to save. */
  drType?: string;
  /** Unix seconds. */
  start: number;
  end: number;
  accepted: number;
  status: number;
  /** Kilowatt-hours. */
  baseline?: number | null;
  usage?: number | null;
  savingUsage?: number | null;
  overUsage?: number | null;
  point?: number | null;
  pointMax?: number | null;
  pointPerKwh?: number;
  pointType?: string;
  displayMode?: number;
  localNotiTs?: number;
  localNotiTitle?: string;
  localNotiBody?: string;
  localNotiPayload?: object;
}

export interface DrDemandPage {
  items: DrDemand[];
  count?: number;
  /** Absent, null or empty on the last page. */
  nextToken?: string | null;
}

/** Removes the member's id from the record. No screen needs it, and it is part of a password. */
const withoutMember = ({ userId: _, ...demand }: DrDemand & { userId?: unknown }): DrDemand =>
  demand;

export const drApi = {
  fetchDrDemands: async (headers: DermsHeaders, query: Query): Promise<DrDemandPage> => {
    // No `items` means no challenges. A missing page is an error: taken for "none", it would delete
    // the stored month.
    const page = toRecord<DrDemandPage>(
      await energyserviceApiClient.get(EXTERNAL_API, '/derms/dr/history', {
        headers,
        query,
      }),
    );
    const items = toOptionalList<DrDemand>(page.items, 'drDemandId', 'start', 'end');
    return { ...page, items: items.map(withoutMember) };
  },
  acceptDrDemand: async (headers: DermsHeaders, drDemandId: string) =>
    withoutMember(
      toRecord<DrDemand>(
        await energyserviceApiClient.patch(
          EXTERNAL_API,
          path`/derms/dr/history/${drDemandId}/accept`,
          { headers },
        ),
        'drDemandId',
        'start',
        'end',
      ),
    ),
};
