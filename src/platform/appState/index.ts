import { AppState, type AppStateStatus } from 'react-native';

import type { AppStateFacility, AppStateName } from './types';

const toName = (status: AppStateStatus): AppStateName =>
  status === 'active' || status === 'background' ? status : 'inactive';

export const appState = {
  getCurrent: () => toName(AppState.currentState),
  addListener: (listener) => {
    const subscription = AppState.addEventListener('change', (status) => listener(toName(status)));
    return () => subscription.remove();
  },
} satisfies AppStateFacility;
