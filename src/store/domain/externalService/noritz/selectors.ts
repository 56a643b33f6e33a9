import { createSelector } from '@reduxjs/toolkit';

import type {
  NoritzAllFunctionState,
  NoritzBathState,
  NoritzFloorAirState,
  NoritzSupplyState,
} from '@/api/noritz';

import type { CoreRoot } from '../../../core/state';
import { DOMAIN_CONSTANT } from '../../constant';
import { toFloorHeatingName, toHeaterCard } from '../appliance/heater';
import { ofSelectedHome, type HomeRecords } from '../appliance/homeRecord';
import type { ExternalRoot } from '../external/state';
import { createGroupSelectors } from '../group';
import { toFloorAirDatas } from './floorAir';

interface NoritzRecords {
  supply: HomeRecords<NoritzSupplyState>;
  bath: HomeRecords<NoritzBathState>;
  floorAir: HomeRecords<NoritzFloorAirState>;
  allFunction: HomeRecords<NoritzAllFunctionState>;
}

type Root = CoreRoot & { domain: { externalService: { noritz_2020: NoritzRecords } } };

const { NORITZ } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const { createCardList, ...groupSelectors } = createGroupSelectors(NORITZ);

const told = (state: Root) => state.domain.externalService.noritz_2020;

const selectors = {
  ...groupSelectors,
  getCardList: createCardList(toHeaterCard(NORITZ)),
  getFloorHeatingName: (state: ExternalRoot & CoreRoot) =>
    toFloorHeatingName(groupSelectors.getExternalOption(state)),
  // What is known of the selected home's heater; nothing of another home's.
  getSupplyState: (state: Root) => ofSelectedHome(told(state).supply, state),
  getBathState: (state: Root) => ofSelectedHome(told(state).bath, state),
  getFloorAirState: (state: Root) => ofSelectedHome(told(state).floorAir, state),
  getAllFunctionState: (state: Root) => ofSelectedHome(told(state).allFunction, state),
};

export const noritzSelectors = {
  ...selectors,
  getFloorAirDatas: createSelector(
    [selectors.getFloorAirState, selectors.getAllFunctionState, selectors.getFloorHeatingName],
    (floorAir, allFunction, floorHeatingName) =>
      toFloorAirDatas({ floorAir, allFunction, floorHeatingName }),
  ),
};
