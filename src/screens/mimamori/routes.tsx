import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { titled } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    DeviceStack_SwitchingContract: NoParams;
    MimamoriTutorial: NoParams;
    ServiceStack_MimamoriSetting: { type?: string; item?: object };
  }
}

/** Watching over somebody by their electricity. */
export const mimamoriRoutes: FeatureRoutes = {
  DeviceStack: {
    DeviceStack_SwitchingContract: titled(
      getNotAvailable,
      'Contract information display switching',
    ),
    MimamoriTutorial: titled(getNotAvailable, 'Watching support with electricity'),
  },
  ServiceStack: {
    ServiceStack_MimamoriSetting: titled(getNotAvailable, 'Watching support with electricity', {
      hasHelp: true,
    }),
  },
};
