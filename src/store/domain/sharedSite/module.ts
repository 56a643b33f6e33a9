import { combineModules } from '@/store/runtime/modules';

import { shareMemberModule } from './members/module';
import { sharedVisibilityModule } from './shared/module';

/** Homes that are shared: with whom, and which of them the switcher offers. */
export const sharedSiteModule = combineModules({
  members: shareMemberModule,
  shared: sharedVisibilityModule,
});
