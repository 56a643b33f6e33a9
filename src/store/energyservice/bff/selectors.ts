import { createSelector } from '@reduxjs/toolkit';

import type { BffState } from './slice';

interface Root {
  energyservice: { bff: BffState };
}

const state = ({ energyservice }: Root) => energyservice.bff;
const data = (root: Root) => state(root).data;
const showForceUpdateDialog = (root: Root) => data(root).showForceUpdateDialog;

export const bffSelectors = {
  state,
  appState: state,
  showForceUpdateDialog,
  setInit: (root: Root) => data(root).setInit,
  modalOptions: createSelector(showForceUpdateDialog, (visible) => ({ visible })),
  campaignHistory: (root: Root) => data(root).campaignHistory,
};
