import { createSelector } from '@reduxjs/toolkit';

import type { PurposeFunctionInfo } from '@/api/purpose';

import type { CoreRoot } from '../../../core/state';
import { DOMAIN_CONSTANT } from '../../constant';
import { toFloorHeatingName, toHeaterCard } from '../appliance/heater';
import { ofSelectedHome, type HomeRecords } from '../appliance/homeRecord';
import type { ExternalRoot } from '../external/state';
import { createGroupSelectors } from '../group';
import { toFloorAirDatas } from './floorAir';

type Root = CoreRoot & {
  domain: { externalService: { purpose_2020: { functionInfo: HomeRecords<PurposeFunctionInfo> } } };
};

const { PURPOSE } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const { createCardList, ...groupSelectors } = createGroupSelectors(PURPOSE);

const selectors = {
  ...groupSelectors,
  getCardList: createCardList(toHeaterCard(PURPOSE)),
  getFloorHeatingName: (state: ExternalRoot & CoreRoot) =>
    toFloorHeatingName(groupSelectors.getExternalOption(state)),
  /** What is known of the selected home's heater; nothing of another home's. */
  getFunctionInfo: (state: Root) =>
    ofSelectedHome(state.domain.externalService.purpose_2020.functionInfo, state),
};

export const purposeSelectors = {
  ...selectors,
  getFloorAirDatas: createSelector(
    [selectors.getFunctionInfo, selectors.getFloorHeatingName],
    (functionInfo, floorHeatingName) => toFloorAirDatas({ functionInfo, floorHeatingName }),
  ),
};
