import { NavigationService } from '@/platform/navigation';
import type { RouteDefinition } from '@/platform/navigation/routes';
import type { TextKey } from '@/translations';
import { titled } from '@/view/components/route';

/** What a row of the menu hands to the screen that it opens. */
export interface FromMenu {
  label?: string;
  siteId?: string;
}

/** A setting whose arrow leads to the tabs, however the member came here. */
export const withBackToTabs = <Params extends object>(
  getComponent: RouteDefinition<Params>['getComponent'],
  title: TextKey,
  hasHelp = false,
) =>
  titled<Params>(getComponent, title, {
    backPress: () => void NavigationService.navigate('MainTab'),
    hasHelp,
  });
