import { createSelector } from '@reduxjs/toolkit';

import { env } from '@/config/env';
import { toMap } from '@/store/runtime/collections';
import { UI_REQUEST_STATUS } from '@/store/runtime/requestStatus';

import { getDeviceId, type DeviceProps } from '../../core/device/deviceId';
import type { CoreRoot } from '../../core/state';
import type { AirType, UiState } from './state';

export type UiRoot = CoreRoot & { domain: { ui: UiState } };

const DEFAULT_AIR_TYPE = 'heating';

const ui = (state: UiRoot) => state.domain.ui;
const selectedSiteId = (state: UiRoot) => state.core.site.selectedSiteId ?? '';
const userKeys = ({ core: { user } }: UiRoot) => user.user;

// Shared instances, so that selectors don't recompute while there are no records.
const noList: { key: string }[] = [];
const noRecord: Record<string, never> = {};

export const getServiceOrder = createSelector(
  [(state: UiRoot) => ui(state).Service.serviceOrder.byUserId, userKeys, selectedSiteId],
  (byUserId, { sub, email }, siteId) =>
    (byUserId[sub] ?? byUserId[email])?.bySiteId?.[siteId]?.itemOrder ?? noList,
);

const getSensorHideMap = (state: UiRoot) =>
  ui(state).Device.sensorHide.bySiteId[selectedSiteId(state)]?.byDeviceId ?? noRecord;

const getAirType = (state: UiRoot): AirType | Record<string, never> =>
  ui(state).Remocon.airType.bySiteId[selectedSiteId(state)] ?? noRecord;
const getSelectedAirType = (state: UiRoot) => getAirType(state).selectedAirType ?? DEFAULT_AIR_TYPE;
const getAcInfo = (state: UiRoot) => getAirType(state).byAirType ?? noRecord;

const getRuleIdOfProps = (_: UiRoot, props: { id?: string }) => props.id;
const getButtonOfGasAlarm = (state: UiRoot, props: { id?: string }) =>
  ui(state).GasAlarm.button.byRuleId[props.id ?? ''] ?? noRecord;

export const uiSelectors = {
  getUiEnv: (state: UiRoot) => env.forTesters && ui(state).env,
  getUiDebug: (state: UiRoot) => env.forTesters && ui(state).debug,
  getCurrentScreen: (state: UiRoot) => ui(state).screen.current,
  getMainStatus: (state: UiRoot) => ui(state).Main,
  getHomeStatus: (state: UiRoot) =>
    ui(state).Home[selectedSiteId(state)] ?? UI_REQUEST_STATUS.request,
  isHomeAsked: (state: UiRoot) => ui(state).isHomeAsked,
  getRuleStatus: (state: UiRoot) => ui(state).RuleStatus,
  getAllowSettingStatus: (state: UiRoot) => ui(state).AllowSetting,
  getUiEnertalkComparison: (state: UiRoot) => ui(state).Enertalk.comparison,
  getServiceOrderByUserId: (state: UiRoot) => ui(state).Service.serviceOrder.byUserId,
  getServiceOrder,
  getSerivceOrderMap: createSelector(getServiceOrder, (order) => toMap(order, 'key')),
  getSensorHideBySiteId: (state: UiRoot) => ui(state).Device.sensorHide.bySiteId,
  getSensorHideMap,
  getSensorHide: (state: UiRoot, props: DeviceProps) =>
    getSensorHideMap(state)[getDeviceId(state, props) ?? ''] ?? noRecord,
  getAirTypeBySiteId: (state: UiRoot) => ui(state).Remocon.airType.bySiteId,
  getAirType,
  getSelectedAirType,
  getAcInfo,
  getSelectedAcInfo: (state: UiRoot) => getAcInfo(state)[getSelectedAirType(state)] ?? noRecord,
  getButtonOfGasAlarmByRuleId: (state: UiRoot) => ui(state).GasAlarm.button.byRuleId,
  getRuleIdOfProps,
  getButtonOfGasAlarm,
  getButtonDisabledOfGasAlarm: (state: UiRoot, props: { id?: string }) =>
    getButtonOfGasAlarm(state, props).disabled,
  getPaypayGiftModal: (state: UiRoot) => ui(state).modal.service.paypayGift,
  getPaypayGiftModalOptions: (state: UiRoot) =>
    ui(state).modal.service.paypayGift.modalOptions ?? noRecord,
  getReadGiftMap: (state: UiRoot) => ui(state).Point.gift.read,
  getPoint: (state: UiRoot) => ui(state).Point.point.bySiteId[selectedSiteId(state)],
  getDeviceModelOptionByModel: (state: UiRoot) =>
    ui(state).option.deviceModel.bySiteId[selectedSiteId(state)]?.byModel ?? noRecord,
};
