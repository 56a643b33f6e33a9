import { bench } from '@/platform/bench.web';
import { bluetooth } from '@/platform/bluetooth/index.web';
import { NavigationService } from '@/platform/navigation';
import type { RouteTable } from '@/platform/navigation/routes';
import { missingKeys } from '@/translations';

import { rootRoutes } from './routeTable';

const toScreens = (routes: RouteTable): string[] =>
  Object.entries(routes).flatMap(([name, { routes: below }]) => (below ? toScreens(below) : name));

const appBench = {
  /** Texts that the app asked for and doesn't have. */
  getMissingKeys: () => [...missingKeys],
  /** Every screen behind the sign-in. */
  getScreens: () => toScreens(rootRoutes.App?.routes ?? {}),
  navigate: NavigationService.navigateByName,
};

export type AppBench = typeof appBench;

bench.app = appBench;

// Nobody has to load the neighbourhood's devices before a search or a test asks for them.
Object.defineProperty(bench, 'bluetooth', { get: () => bluetooth });
