import { createReducer, type ActionReducerMapBuilder } from '@reduxjs/toolkit';

import { mergeByParentId, mergeStateById } from '@/store/runtime/merges';
import {
  mergeUiFailure,
  mergeUiRequest,
  mergeUiSuccess,
  UI_REQUEST_STATUS,
  type RequestStatus,
} from '@/store/runtime/requestStatus';
import type { RequestTypes } from '@/store/runtime/actionTypes';
import type { RequestAction } from '@/store/runtime/requestActions';

import { foreignTypes } from '../foreignTypes';
import * as actions from './actions';
import {
  initialUiState,
  type DeviceModelOption,
  type HomePoint,
  type SensorHide,
  type SiteOrder,
  type UiState,
} from './state';

const bySite = mergeByParentId<'bySiteId', SiteOrder>('bySiteId');
const byDevice = mergeByParentId<'byDeviceId', SensorHide>('byDeviceId');
const byModel = mergeByParentId<'byModel', DeviceModelOption>('byModel');

export const uiReducer = createReducer(initialUiState, (builder) => {
  builder
    .addCase(actions.saveUiEnv, (state) => {
      state.env = !state.env;
    })
    .addCase(actions.saveUiDebug, (state) => {
      state.debug = !state.debug;
    })
    .addCase(actions.saveCurrentScreen, (state, { payload }) => {
      state.screen.current = payload;
    })
    .addCase(actions.saveServiceOrder, ({ Service: { serviceOrder } }, action) => {
      serviceOrder.byUserId = bySite.mergeStateByParentIdWithId(serviceOrder.byUserId, action);
    })
    .addCase(actions.hideSensor, ({ Device: { sensorHide } }, action) => {
      sensorHide.bySiteId = byDevice.mergeStateByParentIdWithId(sensorHide.bySiteId, action);
    })
    .addCase(actions.saveSelectedAirType, ({ Remocon: { airType } }, action) => {
      airType.bySiteId = mergeStateById(airType.bySiteId, action);
    })
    .addCase(actions.saveDisabledButtonOfGasAlarm, ({ GasAlarm: { button } }, action) => {
      button.byRuleId = mergeStateById(button.byRuleId, action);
    })
    .addCase(actions.saveReadGift, ({ Point: { gift } }, action) => {
      gift.read = mergeStateById(gift.read, action);
    })
    .addCase(actions.saveAllModal, ({ modal }, { payload }) => {
      modal.service.paypayGift = payload;
    })
    .addCase(actions.savePaypayGiftModal, ({ modal }, { payload }) => {
      modal.service.paypayGift = payload;
    })
    .addCase(actions.saveDeviceModelOption, ({ option: { deviceModel } }, action) => {
      deviceModel.bySiteId = byModel.mergeStateByParentIdWithId(deviceModel.bySiteId, action);
    })
    .addCase(foreignTypes.homeServices.SUCCESS, (state, action: HomeSuccess) => {
      state.GasAlarm.button.byRuleId = {};
      state.Point.point.bySiteId[action.payload.parentId] = action.payload.item.point;
      state.Home[action.payload.parentId] = UI_REQUEST_STATUS.success;
      state.isHomeAsked = false;
    })
    .addCase(actions.saveHomeFailure, (state, { payload }) => {
      state.Home[payload.siteId] = UI_REQUEST_STATUS.failure;
      if (payload.isTold) state.isHomeAsked = true;
    });

  follow(builder, foreignTypes.main, (state) => state, 'Main');
  follow(builder, foreignTypes.ruleStatuses, (state) => state, 'RuleStatus');
  follow(builder, foreignTypes.allowSetting, (state) => state, 'AllowSetting');
  follow(builder, foreignTypes.monthComparison, (state) => state.Enertalk.comparison, 'month');
  follow(builder, foreignTypes.comparisonDetail, (state) => state.Enertalk.comparison, 'detail');

  builder.addMatcher(
    (action): action is RequestAction<{ forceRefresh?: boolean } | undefined> =>
      action.type === foreignTypes.main.REQUEST,
    (state, { payload }) => {
      state.Home = {};
      // One that follows by itself takes over what the member has asked for.
      if (payload?.forceRefresh) state.isHomeAsked = true;
    },
  );
});

type HomeSuccess = RequestAction<{ parentId: string; item: { point?: HomePoint } }>;

/** Lets a status record mirror an operation of another module. */
function follow<Key extends string>(
  builder: ActionReducerMapBuilder<UiState>,
  types: RequestTypes,
  toPlace: (state: UiState) => Record<Key, RequestStatus>,
  key: Key,
) {
  const write = (merge: (status: RequestStatus) => RequestStatus) => (state: UiState) => {
    const place = toPlace(state);
    place[key] = merge(place[key]);
  };
  builder
    .addCase(types.REQUEST, write(mergeUiRequest))
    .addCase(types.SUCCESS, write(mergeUiSuccess))
    .addCase(types.FAILURE, write(mergeUiFailure));
}
