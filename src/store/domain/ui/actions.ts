import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type {
  AirType,
  DeviceModelOption,
  GasAlarmButton,
  ModalRecord,
  ReadGift,
  SensorHide,
  SiteOrder,
} from './state';

const modalType = toActionType('modal', 'domain.ui.modal');
const deviceModelType = toActionType('deviceModel', 'domain.ui.option');

const uiTypes = {
  env: toActionType('env', 'domain.ui.env'),
  debug: toActionType('debug', 'domain.ui.debug'),
  screen: toActionType('current', 'domain.ui.screen'),
  service: toActionType('service', 'domain.ui.service'),
  HIDE_SENSOR: `${toActionType('device', 'domain.ui.device').typePrefix}_HIDE_SENSOR`,
  remocon: toActionType('remocon', 'domain.ui.remocon'),
  gasAlarm: toActionType('gasAlarm', 'domain.ui.gasAlarm'),
  readGift: toActionType('read', 'domain.ui.Point.gift'),
  home: toActionType('home', 'domain.ui.home'),
  modal: modalType,
  SHOW_GLOBAL_MODAL: toRequestTypes(modalType.typePrefix, 'SHOW_GLOBAL_MODAL'),
  paypayGift: toActionType('paypayGift', 'domain.ui.modal.service'),
  deviceModel: deviceModelType,
  SAVE_SEQUENCE_NUMBER: `${deviceModelType.typePrefix}SAVE_SEQUENCE_NUMBER`,
};

interface OfParent<Item> {
  parentId: string;
  item: Item;
}

export const saveUiEnv = toSaveAction<unknown>(uiTypes.env.SAVE);
export const saveUiDebug = toSaveAction<unknown>(uiTypes.debug.SAVE);
export const saveCurrentScreen = toSaveAction<string | null>(uiTypes.screen.SAVE);
/** Marks a home's cards as failed. With `showError`, also tells members who didn't ask for them. */
export const saveHomeFailure = toSaveAction<{ siteId: string; showError?: boolean }>(
  uiTypes.home.SAVE,
);
export const saveServiceOrder = toSaveAction<OfParent<SiteOrder>>(uiTypes.service.SAVE);
export const hideSensor = toSaveAction<OfParent<SensorHide>>(uiTypes.HIDE_SENSOR);
export const saveSelectedAirType = toSaveAction<AirType>(uiTypes.remocon.SAVE);
export const saveDisabledButtonOfGasAlarm = toSaveAction<GasAlarmButton>(uiTypes.gasAlarm.SAVE);
export const saveReadGift = toSaveAction<ReadGift>(uiTypes.readGift.SAVE);
export const saveAllModal = toSaveAction<ModalRecord>(uiTypes.modal.SAVE);
export const savePaypayGiftModal = toSaveAction<ModalRecord>(uiTypes.paypayGift.SAVE);
export const saveDeviceModelOption = toSaveAction<OfParent<DeviceModelOption>>(
  uiTypes.deviceModel.SAVE,
);
export const saveDeviceSequenceNumber = toSaveAction<{ model: string; sequenceNumber: number }>(
  uiTypes.SAVE_SEQUENCE_NUMBER,
);

export interface GlobalModal {
  popupId: string;
  popupData?: object;
}

export const showGlobalModal = toRequestActions<GlobalModal, GlobalModal>(
  uiTypes.SHOW_GLOBAL_MODAL,
);
