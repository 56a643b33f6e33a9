import type { RouteTable } from '@/platform/navigation/routes';
import { signInRoutes } from '@/screens/signIn/routes';
import { AppLoader } from '@/screens/start/AppLoader';
import { Authenticator } from '@/screens/start/Authenticator';

import { RouteStack } from './RouteStack';

/** Every route of the app. The root is a switch: it shows one of these at a time. */
export const rootRoutes: RouteTable = {
  Authenticator: { component: Authenticator },
  AppLoader: { component: AppLoader },
  Initial: { component: () => <RouteStack routes={signInRoutes} />, routes: signInRoutes },
};
