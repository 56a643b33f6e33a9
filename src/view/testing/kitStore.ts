import { legacy_createStore, type UnknownAction } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';

interface KitState {
  /** The screen that the member sees. */
  currentScreen?: string;
  site?: object;
}

const toState = ({ currentScreen = 'Service', site }: KitState = {}) => ({
  domain: { ui: { screen: { current: currentScreen } } },
  core: { site: { selectedSiteId: 'home', bySiteId: site ? { home: site } : {} } },
});

/** A store with the state that UI components read. `actions` lists what they dispatch. */
export const createKitStore = (initial?: KitState) => {
  const actions: UnknownAction[] = [];
  const store = legacy_createStore((state = toState(initial), action: UnknownAction) => {
    if (action.type === 'test/state') return action.state;
    if (!action.type.startsWith('@@')) actions.push(action);
    return state;
  });
  return {
    store,
    actions,
    change: (next: KitState) =>
      act(() => void store.dispatch({ type: 'test/state', state: toState(next) })),
  };
};
