import { createSelector } from '@reduxjs/toolkit';

import { toMonth } from './month';
import type { DrDemandState, DrTutorialState, DrUiState } from './slices';

export interface DrRoot {
  energyservice: { dr: { demand: DrDemandState; ui: DrUiState; tutorial: DrTutorialState } };
}

const state = ({ energyservice }: DrRoot) => energyservice.dr.demand;
const drDemandMap = (root: DrRoot) => state(root).dataMap;

export const drDemandSelectors = {
  state,
  drDemandMap,
  /** All stored demands, of any month. */
  drDemandList: createSelector(drDemandMap, (demands) => Object.values(demands)),
  /** Whether the demands of the month have been fetched. */
  isKnownMonth: (root: DrRoot, selectedDate: number) =>
    state(root).months.includes(toMonth(selectedDate).start),
  fetchDrDemandsLoading: (root: DrRoot) => state(root).fetchDrDemands.loading,
  acceptDrDemandLoading: (root: DrRoot) => state(root).acceptDrDemand.loading,
};

export const drUiSelectors = {
  selectedDate: ({ energyservice }: DrRoot) => energyservice.dr.ui.selectedDate,
  reviewRequestedAt: ({ energyservice }: DrRoot) => energyservice.dr.ui.reviewRequestedAt,
};

export const drTutorialSelectors = {
  readAtTutorial: ({ energyservice }: DrRoot) => energyservice.dr.tutorial.readAtTutorial,
};
