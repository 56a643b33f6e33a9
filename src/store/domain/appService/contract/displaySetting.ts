import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContractInfo } from '@/api/appService';

import type { CoreRoot } from '../../../core/state';
import { toContractParams } from './customerNo';

interface DisplaySettingState {
  electricity: { bySiteId: Record<string, ContractInfo> };
}

const initialState: DisplaySettingState = { electricity: { bySiteId: {} } };

/** Which contract each home shows. The choice outlasts a sign-out. */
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
    /** The same contract, with what the utility has changed about it. */
    displaySettingRenew: (
      { electricity: { bySiteId } },
      { payload: { siteId, contract } }: PayloadAction<{ siteId: string; contract: ContractInfo }>,
    ) => {
      bySiteId[siteId] = contract;
    },
    /** Asks the member first. The payload is a customer number. */
    displaySettingFlow: (_state, _action: PayloadAction<string>) => {},
  },
});

type Root = CoreRoot & {
  domain: { appService: { visualize: { displaySetting: DisplaySettingState } } };
};

const none: Partial<ContractInfo> = {};

/** The contract that a home shows, whether or not it is the selected one. */
export const getDisplaySettingOf = (state: Root, siteId: string): Partial<ContractInfo> =>
  state.domain.appService.visualize.displaySetting.electricity.bySiteId[siteId] ?? none;

const displaySetting = (state: Root) =>
  getDisplaySettingOf(state, state.core.site.selectedSiteId ?? '');

export const displaySettingSelectors = {
  displaySetting,
  displayContractParams: createSelector(displaySetting, toContractParams),
};
