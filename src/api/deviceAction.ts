import { ORVEL_API } from '@/config/envMap';

import { apiWrapper } from './apiWrapper';
import { path } from './path';

export interface DeviceEventData {
  siteId: string;
  deviceId: string;
}

/** Milliseconds. While an alarm rings and its button waits, nobody can press it again. */
const PATIENCE = 15_000;

export const deviceActionApi = {
  actionDeviceEvent: (eventId: string, data: DeviceEventData) =>
    apiWrapper.put(
      ORVEL_API,
      path`/sites/${data.siteId}/devices/${data.deviceId}/action/${eventId}`,
      { body: data, sendBefore: Date.now() + PATIENCE, timeout: PATIENCE },
    ),
};
