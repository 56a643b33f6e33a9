import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';

const modalType = toActionType('modal', 'domain.ui.modal');
const deviceModelType = toActionType('deviceModel', 'domain.ui.option');

export const uiTypes = {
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
