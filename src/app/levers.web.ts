import { levers } from '@/platform/levers.web';
import { bluetooth } from '@/platform/bluetooth/index.web';
import { NavigationService } from '@/platform/navigation';
import { missingKeys } from '@/translations';

import { getScreens } from './routeTable';

const appLevers = {
  /** Texts that the app asked for and doesn't have. */
  getMissingKeys: () => [...missingKeys],
  getScreens,
  navigate: NavigationService.navigateByName,
};

export type AppLevers = typeof appLevers;

levers.app = appLevers;

// Nobody has to load the neighbourhood's devices before a search or a test asks for them.
Object.defineProperty(levers, 'bluetooth', { get: () => bluetooth });
