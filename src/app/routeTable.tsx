import type { RouteTable } from '@/platform/navigation/routes';
import { AppLoader } from '@/screens/start/AppLoader';
import { Authenticator } from '@/screens/start/Authenticator';

/** Every route of the app. The root is a switch: it shows one of these at a time. */
export const rootRoutes: RouteTable = {
  Authenticator: { component: Authenticator },
  AppLoader: { component: AppLoader },
};
