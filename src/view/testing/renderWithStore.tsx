import { legacy_createStore, type UnknownAction } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { act } from 'react';
import { Provider } from 'react-redux';

import { ThemeProvider } from '../ThemeProvider';
import { lightTheme } from '../theme';

interface Options {
  /** The screen that the member sees. */
  currentScreen?: string;
  site?: object;
}

const toState = ({ currentScreen = 'Service', site }: Options) => ({
  domain: { ui: { screen: { current: currentScreen } } },
  core: { site: { selectedSiteId: 'home', bySiteId: site ? { home: site } : {} } },
});

/** Draws a part of the kit with as much of the state as the kit reads, and keeps what it asks for. */
export const renderWithStore = (element: ReactElement, options: Options = {}) => {
  const actions: UnknownAction[] = [];
  const store = legacy_createStore((state = toState(options), action: UnknownAction) => {
    if (action.type === 'test/state') return action.state;
    if (!action.type.startsWith('@@')) actions.push(action);
    return state;
  });
  const draw = (shown: ReactElement) => (
    <Provider store={store}>
      <ThemeProvider theme={lightTheme}>{shown}</ThemeProvider>
    </Provider>
  );
  const view = render(draw(element));
  return {
    actions,
    redraw: (next: ReactElement) => view.rerender(draw(next)),
    change: (next: Options) =>
      act(() => void store.dispatch({ type: 'test/state', state: toState(next) })),
  };
};
