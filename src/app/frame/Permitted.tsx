import type { ReactNode } from 'react';

import type { RouteDefinition } from '@/platform/navigation/routes';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/withSiteAuthorization';
import { FailureView } from '@/view/screen/FailureView';

interface Props extends Required<Pick<RouteDefinition, 'needs'>> {
  children: ReactNode;
}

/**
 * Shows a message instead of the screen if the member lacks the right that it `needs`. Without this
 * check, the server would only refuse at the end, when a device may already have been changed.
 */
export const Permitted = ({ needs, children }: Props) =>
  useSiteAuthorization().siteAuthorization[needs] ? (
    children
  ) : (
    <FailureView>{t('This cannot be done in this home.')}</FailureView>
  );
