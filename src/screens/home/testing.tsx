import { act, fireEvent, screen } from '@testing-library/react-native';

import type { RouteParams } from '@/platform/navigation/routes';
import type { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { until } from '@/store/testing/signedIn';
import { CardGrid } from '@/view/components/CardGrid';
import { mount } from '@/view/testing/mount';

import { Service } from './Service';

type Store = ReturnType<typeof createAppStore>['store'];

/** The home tab with another screen to go to. It settles when the first refresh has ended. */
export const openHome = async (store: Store) => {
  store.dispatch(domain.actions.ui.saveCurrentScreen('Service'));
  const { navigation, leave, comeBack } = mount<RouteParams['Service']>(
    (props) => <Service {...props} />,
    {
      store,
      name: 'Service',
    },
  );
  const grid = screen.UNSAFE_getByType(CardGrid).find(({ props }) => !!props.onLayout);
  fireEvent(grid, 'layout', { nativeEvent: { layout: { width: 360, height: 600 } } });
  /** Runs something, and waits until the home has been refreshed after it. */
  const refreshed = (run: () => unknown = () => {}) =>
    act(async () => {
      await run();
      await until(() => !domain.selectors.ui.getMainStatus(store.getState()).request);
    });
  await refreshed();
  return { navigation, leave, comeBack, refreshed };
};
