import { createSelector } from '@reduxjs/toolkit';

import type { BffState } from './slice';

interface Root {
  energyservice: { bff: BffState };
}

const state = ({ energyservice }: Root) => energyservice.bff;
const appState = (root: Root) => state(root).data;
const showForceUpdateDialog = (root: Root) => appState(root).showForceUpdateDialog;

export const bffSelectors = {
  state,
  appState,
  showForceUpdateDialog,
  setInit: (root: Root) => appState(root).setInit,
  modalOptions: createSelector(showForceUpdateDialog, (visible) => ({ visible })),
  campaignHistory: (root: Root) => appState(root).campaignHistory,
};
