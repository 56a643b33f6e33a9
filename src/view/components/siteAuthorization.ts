import type { SiteRecord } from '@/api/site';
import { APP_CONSTANT } from '@/config/constants';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

const { PERMISSION } = APP_CONSTANT.SITE_AUTHORIZATION;
const { TAMSEN_ENERGY } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

type Permission = (typeof PERMISSION)[keyof typeof PERMISSION];

/** What the member may do in a home. */
export type SiteAuthorization = Record<Permission, boolean>;

interface Target {
  site: Pick<Partial<SiteRecord>, 'sharedSiteType'>;
  /** The service that a screen belongs to, when it belongs to one. */
  externalInfo?: { serviceId?: string };
}

const all: readonly Permission[] = Object.values(PERMISSION);

const toGranted = ({ site, externalInfo }: Target): readonly Permission[] => {
  switch (site.sharedSiteType) {
    case 'owner':
    case 'installer':
      return all;
    case 'resident': {
      const links = [PERMISSION.EXTERNAL_LINK, PERMISSION.EXTERNAL_UNLINK];
      const ownLinks = externalInfo?.serviceId === TAMSEN_ENERGY ? links : [];
      return [PERMISSION.READ, PERMISSION.UPDATE, ...ownLinks];
    }
    case 'member':
      return [PERMISSION.READ];
    default:
      return [];
  }
};

export const checkSiteAuthorization = (target: Target): SiteAuthorization => {
  const granted = toGranted(target);
  return Object.fromEntries(
    all.map((permission) => [permission, granted.includes(permission)]),
  ) as SiteAuthorization;
};
