import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContractInfo } from '@/api/appService';

import type { CoreRoot } from '../../../core/state';
import { toContractParams } from './customerNo';

interface DisplaySettingState {
  electricity: { bySiteId: Record<string, ContractInfo> };
}

const initialState: DisplaySettingState = { electricity: { bySiteId: {} } };

/** The contract that each home shows. It is kept after a sign-out. */
export const displaySettingSlice = createSlice({
  name: 'domain.appService.visualize.displaySetting',
  initialState,
  reducers: {
    displaySettingSave: (
      { electricity: { bySiteId } },
      {
        payload: { siteId, contractList },
      }: PayloadAction<{ siteId: string; contractList: ContractInfo[] }>,
    ) => {
      const [first] = contractList;
      if (first) bySiteId[siteId] = first;
      else delete bySiteId[siteId];
    },
    /** Replaces the shown contract with a newer record of the same contract. */
    displaySettingRenew: (
      { electricity: { bySiteId } },
      { payload: { siteId, contract } }: PayloadAction<{ siteId: string; contract: ContractInfo }>,
    ) => {
      bySiteId[siteId] = contract;
    },
    /** Shows another contract if the member confirms. The payload is its customer number. */
    displaySettingFlow: (_state, _action: PayloadAction<string>) => {},
  },
});

type Root = CoreRoot & {
  domain: { appService: { visualize: { displaySetting: DisplaySettingState } } };
};

const none: Partial<ContractInfo> = {};

/** Returns the contract that a home shows. The home doesn't have to be the selected one. */
export const getDisplaySettingOf = (state: Root, siteId: string): Partial<ContractInfo> =>
  state.domain.appService.visualize.displaySetting.electricity.bySiteId[siteId] ?? none;

const displaySetting = (state: Root) =>
  getDisplaySettingOf(state, state.core.site.selectedSiteId ?? '');

export const displaySettingSelectors = {
  displaySetting,
  displayContractParams: createSelector(displaySetting, toContractParams),
};
