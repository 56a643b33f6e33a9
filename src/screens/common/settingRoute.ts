import { NavigationService } from '@/platform/navigation';
import type { RouteDefinition } from '@/platform/navigation/routes';
import type { TextKey } from '@/translations';
import { titled } from '@/view/components/route';

/** The parameters that a row of the menu passes to its screen. */
export interface FromMenu {
  label?: string;
  siteId?: string;
}

/** Returns the route of a setting whose back arrow always leads to the tabs. */
export const withBackToTabs = <Params extends object>(
  getComponent: RouteDefinition<Params>['getComponent'],
  title: TextKey,
  hasHelp = false,
) =>
  titled<Params>(getComponent, title, {
    backPress: () => void NavigationService.navigate('MainTab'),
    hasHelp,
  });
