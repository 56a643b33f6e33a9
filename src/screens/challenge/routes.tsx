import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { LaterTab } from '@/screens/common/LaterTab';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { withTabHeader } from '@/screens/common/tabRoute';
import { drTypeStr } from '@/store/energyservice/features';
import { t } from '@/translations';
import { ecoChallengeKey } from '@/translations/families';
import { withHeader } from '@/view/components/route';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    DR: NoParams;
    DrTutorial: NoParams;
  }
}

const toHeader = () => ({ title: t(ecoChallengeKey(drTypeStr)) });

/** The challenges to use electricity at another hour. */
export const challengeRoutes: FeatureRoutes = {
  DRStack: {
    DR: withTabHeader(() => LaterTab, toHeader),
    DrTutorial: withHeader(getNotAvailable, toHeader),
  },
};
