import { ORVEL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { apiWrapper } from './apiWrapper';
import { path } from './path';
import { toRecord } from './responses';

/** Everything that the home tab shows of one home. Each feature reads its own part. */
export interface HomeResponse {
  device?: unknown;
  advertisement?: unknown;
  ruleStatus?: unknown;
  point?: unknown;
  timeline?: unknown;
  externalService?: unknown;
  appService?: unknown;
}

export const serviceApi = {
  fetchHome: async (siteId: string, query: Query) =>
    toRecord<HomeResponse>(
      await apiWrapper.get(ORVEL_API, path`/app/corvane/lumadex/sites/${siteId}/home`, { query }),
    ),
};
