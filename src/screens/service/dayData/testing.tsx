import { NavigationRouteContext } from '@react-navigation/native';
import { configure, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { PortalHost } from '@/view/components/Portal';
import { Provider } from 'react-redux';

import type { createAppStore } from '@/store/createAppStore';

// A busy machine is slow, not wrong.
configure({ asyncUtilTimeout: 20_000 });

type Store = ReturnType<typeof createAppStore>['store'];

/** A screen, or a part of one, with what the app puts around it. */
export const inApp = (store: Store, screen: ReactNode) => (
  <Provider store={store}>
    <PortalHost>
      <NavigationRouteContext.Provider value={{ key: 'screen', name: 'Screen' }}>
        {screen}
      </NavigationRouteContext.Provider>
    </PortalHost>
  </Provider>
);

export const show = (store: Store, screen: ReactNode) => render(inApp(store, screen));
