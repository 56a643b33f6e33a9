import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { titled } from '@/view/components/route';

import { ContractChoice } from './ContractChoice';
import { MimamoriSetting } from './MimamoriSetting';
import { MimamoriTutorial } from './MimamoriTutorial';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    DeviceStack_SwitchingContract: NoParams;
    MimamoriTutorial: NoParams;
    ServiceStack_MimamoriSetting: { type?: string; item?: object };
  }
}

/** Watches over a person by their use of electricity. */
export const mimamoriRoutes: FeatureRoutes = {
  DeviceStack: {
    DeviceStack_SwitchingContract: titled(
      () => ContractChoice,
      'Watching support with electricity',
    ),
    MimamoriTutorial: titled(() => MimamoriTutorial, 'Watching support with electricity'),
  },
  ServiceStack: {
    ServiceStack_MimamoriSetting: titled(
      () => MimamoriSetting,
      'Watching support with electricity',
      { hasHelp: true },
    ),
  },
};
