import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';

import type { createAppStore } from '@/store/createAppStore';

/** Shows a screen, or a part of one, to a member. */
export const show = (store: ReturnType<typeof createAppStore>['store'], screen: ReactNode) =>
  render(
    <Provider store={store}>
      <PaperProvider>
        <NavigationRouteContext.Provider value={{ key: 'screen', name: 'Screen' }}>
          {screen}
        </NavigationRouteContext.Provider>
      </PaperProvider>
    </Provider>,
  );
