import { combineModules } from '@/store/runtime/modules';

import { shareMemberModule } from './members/module';
import { sharedVisibilityModule } from './shared/module';

/** Shared homes: their members, and which of the homes the switcher offers. */
export const sharedSiteModule = combineModules({
  members: shareMemberModule,
  shared: sharedVisibilityModule,
});
