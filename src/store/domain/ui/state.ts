import { env } from '@/config/env';
import { UI_REQUEST_STATUS, type RequestStatus } from '@/store/runtime/requestStatus';

export interface SiteOrder {
  id: string;
  itemOrder: { key: string }[];
}

export interface SensorHide {
  id: string;
  hide: boolean;
}

export interface AirType {
  id: string;
  selectedAirType?: string;
  byAirType?: Record<string, { codeId: string; buttonname: string }>;
}

export interface GasAlarmButton {
  id: string;
  disabled: boolean;
}

export interface ReadGift {
  id: string;
  checkedAt: number;
}

export interface ModalRecord {
  modalOptions?: { visible?: boolean } & Record<string, unknown>;
}

export interface DeviceModelOption {
  id: string;
  sequenceNumber: number;
}

/** The point balance in the response for the home tab. */
export type HomePoint = object;

export interface UiState {
  env: boolean;
  debug: boolean;
  screen: { current: string | null };
  modal: { service: { paypayGift: ModalRecord } };
  option: {
    deviceModel: { bySiteId: Record<string, { byModel?: Record<string, DeviceModelOption> }> };
  };
  Main: RequestStatus;
  /** The status of each home's cards. Those of a home without an entry are still loading. */
  Home: Record<string, RequestStatus>;
  /** Whether the member has asked for the home's cards, and is told if they fail to load. */
  isHomeAsked: boolean;
  Service: {
    serviceOrder: { byUserId: Record<string, { bySiteId?: Record<string, SiteOrder> }> };
  };
  Device: {
    sensorHide: { bySiteId: Record<string, { byDeviceId?: Record<string, SensorHide> }> };
  };
  RuleStatus: RequestStatus;
  AllowSetting: RequestStatus;
  Remocon: { airType: { bySiteId: Record<string, AirType> } };
  GasAlarm: { button: { byRuleId: Record<string, GasAlarmButton> } };
  Enertalk: { comparison: { month: RequestStatus; detail: RequestStatus } };
  Point: {
    point: { bySiteId: Record<string, HomePoint | undefined> };
    gift: { read: Record<string, ReadGift> };
  };
}

export const initialUiState: UiState = {
  env: env.uiMode,
  debug: env.uiDebug,
  screen: { current: null },
  modal: { service: { paypayGift: {} } },
  option: { deviceModel: { bySiteId: {} } },
  Main: UI_REQUEST_STATUS.init,
  Home: {},
  isHomeAsked: false,
  Service: { serviceOrder: { byUserId: {} } },
  Device: { sensorHide: { bySiteId: {} } },
  RuleStatus: UI_REQUEST_STATUS.init,
  AllowSetting: UI_REQUEST_STATUS.init,
  Remocon: { airType: { bySiteId: {} } },
  GasAlarm: { button: { byRuleId: {} } },
  Enertalk: { comparison: { month: UI_REQUEST_STATUS.init, detail: UI_REQUEST_STATUS.init } },
  Point: { point: { bySiteId: {} }, gift: { read: {} } },
};
