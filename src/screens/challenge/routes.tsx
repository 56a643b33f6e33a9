import { useDispatch } from 'react-redux';

import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withTabHeader } from '@/screens/common/tabRoute';
import { domain } from '@/store/domain';
import { drTypeStr } from '@/store/energyservice/features';
import { t } from '@/translations';
import { ecoChallengeKey } from '@/translations/dynamicKeys';
import { withHeader } from '@/view/components/route';
import { RefreshButton } from '@/view/components/uiComponents';

import { DrScreen } from './DrScreen';
import { DrTutorialScreen, type TutorialParams } from './DrTutorialScreen';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    DR: NoParams;
    DrTutorial: TutorialParams;
  }
}

const toHeader = () => ({ title: t(ecoChallengeKey(drTypeStr)) });

const Refresh = () => {
  const dispatch = useDispatch();
  const refresh = () => dispatch(domain.actions.uiFlow.dr_dr_pressUpdateButton());
  return <RefreshButton testID="dr_refresh_button" onPress={refresh} />;
};

/** The challenges to save electricity, or to use it at another time. */
export const challengeRoutes: FeatureRoutes = {
  DRStack: {
    DR: withTabHeader(
      () => DrScreen,
      () => ({ ...toHeader(), right: <Refresh /> }),
    ),
    DrTutorial: withHeader(() => DrTutorialScreen, toHeader),
  },
};
