import type { SiteRecord } from '@/api/site';
import { settings } from '@/config/settings';

interface OfSite {
  selectedSite: Partial<SiteRecord>;
}

const toPage = (path: string) => settings.supportSiteUrl + path;

/** The support site has different texts for each group. */
const toGroupPage = (path: string, { groupId = '' }: Partial<SiteRecord>) =>
  `${toPage(path)}?groupid=${encodeURIComponent(groupId)}`;

export const toFaqUrl = ({ selectedSite, routeUrl }: OfSite & { routeUrl: string }) =>
  toGroupPage(routeUrl, selectedSite);

export const toNoticeUrl = ({ selectedSite }: OfSite) => toGroupPage('notification/', selectedSite);

export const toCustomerIdUrl = () => toPage('customerid_registration/default/');
