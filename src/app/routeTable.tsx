import type { NoParams, RouteTable } from '@/platform/navigation/routes';
import { profileRoutes } from '@/screens/profile/routes';
import { signInRoutes } from '@/screens/signIn/routes';

import { AppLoaderOrCoupon } from './AppLoaderOrCoupon';
import { toLaterStack, toStack } from './RouteStack';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    AppLoader: NoParams;
    Initial: NoParams;
    App: NoParams;
  }
}

/** Every route of the app. The root is a switch: it shows one of these at a time. */
export const rootRoutes: RouteTable = {
  AppLoader: { getComponent: () => AppLoaderOrCoupon },
  Initial: toStack({ ...signInRoutes, ...profileRoutes }),
  App: toLaterStack(async () => (await import('./appRoutes')).appRoutes),
};

const toScreens = (routes: RouteTable): string[] =>
  Object.entries(routes).flatMap(([name, { routes: below }]) => (below ? toScreens(below) : name));

/** Returns the names of the screens below a root route: for `App`, none until they have loaded. */
export const getScreens = (root: 'App' | 'Initial' = 'App') =>
  toScreens(rootRoutes[root]?.routes ?? {});
