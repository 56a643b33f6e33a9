import { apiClients } from '@/api/apiClients';
import type { ExternalInfo } from '@/api/external';
import type { SiteRecord } from '@/api/site';
import type { FormerSession } from '@/platform/identity';

import { unregisterPhone } from '../notification/type/push/registration';

/**
 * Tells the servers of a member who has left the phone. The phone doesn't wait for it: it may belong to
 * somebody else before they answer.
 */
export const sayFarewell = async (
  former: FormerSession,
  { siteId, id: externalId }: Partial<ExternalInfo>,
  sharedSiteType: SiteRecord['sharedSiteType'] | undefined,
): Promise<void> => {
  const link = siteId && externalId ? { siteId, externalId } : undefined;
  await Promise.allSettled([
    unregisterPhone(former),
    link && apiClients.external.deleteExternal(link, sharedSiteType, former),
  ]);
  // Both need the session.
  await former.signOut();
};
