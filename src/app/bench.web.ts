import { bench } from '@/platform/bench.web';
import { bluetooth } from '@/platform/bluetooth/index.web';
import { NavigationService } from '@/platform/navigation';
import { missingKeys } from '@/translations';

import { getScreens } from './routeTable';

const appBench = {
  /** Texts that the app asked for and doesn't have. */
  getMissingKeys: () => [...missingKeys],
  getScreens,
  navigate: NavigationService.navigateByName,
};

export type AppBench = typeof appBench;

bench.app = appBench;

// Nobody has to load the neighbourhood's devices before a search or a test asks for them.
Object.defineProperty(bench, 'bluetooth', { get: () => bluetooth });
