import { apiClients } from '@/api/apiClients';
import { statusOf } from '@/api/responses';
import { identity } from '@/api/clients';
import type { ExternalInfo } from '@/api/external';
import type { SiteRecord } from '@/api/site';
import { isAuthRejection, type FormerSession } from '@/platform/identity';

import { unregisterPhone } from '../notification/type/push/registration';

/** What the platform has to hear of somebody who leaves. */
interface Errand {
  /** The phone's key to the utility. */
  link?: { siteId: string; externalId: string };
  sharedSiteType?: SiteRecord['sharedSiteType'];
}

/**
 * Ends the session on this phone, and tells the servers. The phone doesn't wait for them: it may belong
 * to somebody else before they answer.
 */
export const signOutOnPhone = async (
  { siteId, id: externalId }: Partial<ExternalInfo>,
  sharedSiteType?: SiteRecord['sharedSiteType'],
): Promise<void> => {
  const link = siteId && externalId ? { siteId, externalId } : undefined;
  void signOutOnServer(await identity.leave({ link, sharedSiteType } satisfies Errand));
};

/** Those that no server had heard when the app ended. */
export const retryServerSignOuts = async (): Promise<void> => {
  for (const former of await identity.getFormerSessions()) void signOutOnServer(former);
};

const signOutOnServer = async (former: FormerSession) => {
  const { link, sharedSiteType } = (former.errand ?? {}) as Errand;
  const outcomes = await Promise.allSettled([
    unregisterPhone(former),
    link && apiClients.external.deleteExternal(link, sharedSiteType, former),
  ]);
  // Both need the session. What isn't heard is left for the next start.
  if (outcomes.every(isHeard)) await former.revoke().catch(() => {});
};

/** A refusal is an answer too. */
const isHeard = (outcome: PromiseSettledResult<unknown>) =>
  outcome.status === 'fulfilled' || !!statusOf(outcome.reason) || isAuthRejection(outcome.reason);
