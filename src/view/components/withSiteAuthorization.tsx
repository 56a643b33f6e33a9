import { useMemo, type ComponentType } from 'react';
import { useSelector } from 'react-redux';

import type { SiteRecord } from '@/api/site';
import { selector } from '@/store/core/site/selectors';

import { getDisplayName } from './getDisplayName';
import { checkSiteAuthorization, type SiteAuthorization } from './siteAuthorization';

/** The service that a screen belongs to, when it belongs to one. */
interface ServiceProps {
  externalInfo?: { serviceId?: string };
}

export interface SiteAuthorizationProps {
  selectedSite: Partial<SiteRecord>;
  siteAuthorization: SiteAuthorization;
}

/** The selected home, and what the member may do there. */
export const useSiteAuthorization = (
  externalInfo?: ServiceProps['externalInfo'],
): SiteAuthorizationProps => {
  const selectedSite = useSelector(selector.getSelectedSite);
  const siteAuthorization = useMemo(
    () => checkSiteAuthorization({ site: selectedSite, externalInfo }),
    [selectedSite, externalInfo],
  );
  return { selectedSite, siteAuthorization };
};

export const withSiteAuthorization = <Props extends ServiceProps>(
  Screen: ComponentType<Props & SiteAuthorizationProps>,
) => {
  const WithSiteAuthorization = (props: Props) => (
    <Screen {...props} {...useSiteAuthorization(props.externalInfo)} />
  );
  WithSiteAuthorization.displayName = `withSiteAuthorization(${getDisplayName(Screen)})`;
  return WithSiteAuthorization;
};
