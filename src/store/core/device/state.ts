import type { DeviceRecord, FirmwareStatus, FirmwareVersion } from '@/api/device';

type BySite<Item> = Record<string, { byDeviceId?: Record<string, Item> }>;

export interface DeviceState {
  bySiteId: BySite<DeviceRecord>;
  statusBySiteId: BySite<FirmwareStatus & { id: string }>;
  firmwareBySiteId: BySite<FirmwareVersion & { deviceId: string }>;
}

export const initialDeviceState: DeviceState = {
  bySiteId: {},
  statusBySiteId: {},
  firmwareBySiteId: {},
};
