import { bluetooth } from '@/platform/bluetooth/index.web';
import { levers } from '@/platform/levers.web';
import { NavigationService } from '@/platform/navigation';
import { missingKeys } from '@/translations';

import { getScreens } from './routeTable';

const appLevers = {
  /** The keys that the app has looked up and that have no text. */
  getMissingKeys: () => [...missingKeys],
  getScreens,
  navigate: NavigationService.navigateByName,
};

export type AppLevers = typeof appLevers;

levers.app = appLevers;

// A getter, so that the simulated devices load only when a search or a test uses them.
Object.defineProperty(levers, 'bluetooth', { get: () => bluetooth });
