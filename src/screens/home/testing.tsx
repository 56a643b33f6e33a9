import { act, fireEvent, screen } from '@testing-library/react-native';

import type { RouteParams } from '@/platform/navigation/routes';
import type { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { until } from '@/store/testing/signedIn';
import { CardGrid } from '@/view/components/CardGrid';
import { mount } from '@/view/testing/mount';

import { Service } from './Service';

type Store = ReturnType<typeof createAppStore>['store'];

/** Renders the home tab, with another screen to navigate to. Resolves after the first refresh. */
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
  /** Runs a callback, and then waits until no refresh is running. */
  const refreshed = (run: () => unknown = () => {}) =>
    act(async () => {
      await run();
      await until(() => !domain.selectors.ui.getMainStatus(store.getState()).request);
    });
  await refreshed();
  return { navigation, leave, comeBack, refreshed };
};
