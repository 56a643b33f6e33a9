import { EXTERNAL_API } from '@/config/envMap';
import type { RequestOptions } from '@/platform/rest';

import { apiWrapper } from './apiWrapper';
import { path } from './path';
import { toRecord } from './responses';

type Headers = RequestOptions['headers'];

/** The light's last settings, as far as the light knows them. */
export interface SonyMflCustomState {
  light?: {
    power?: 'on' | 'off' | 'nightlight';
    /** 0 to 100. */
    brightness?: number;
    /** 2700 to 6500 kelvin. */
    colorTemperature?: number;
  };
  /** The air conditioner that the light has a remote control for. */
  thermostat?: {
    power?: 'on' | 'off';
    /** A number of degrees, "up 2" or "down 1", or a word such as "standard". */
    temperature?: string | number;
    mode?: string;
    fanspeed?: string;
  };
  /** Volume, 0 to 100. */
  audio?: { vol?: number };
}

export interface SonyMflDeviceState {
  deviceId: string;
  state?: {
    /** If not true, the light is restarting or has no power. */
    online?: boolean;
    custom?: SonyMflCustomState;
  };
}

export interface SonyMflCommand {
  /** At most one argument, with the name that the capability defines. */
  arguments: Record<string, string | number | boolean>;
}

const toDevice = (deviceId: string) => `/proxy/sony_mfl${path`/devices/${deviceId}`}`;

/** A ceiling light that is also a speaker and a remote control. Needs the headers of its link. */
export const sonyMflApi = {
  getDeviceState: async (headers: Headers, deviceId: string) =>
    toRecord<SonyMflDeviceState>(
      await apiWrapper.get(EXTERNAL_API, `${toDevice(deviceId)}/shadow/state`, { headers }),
      'deviceId',
    ),
  execDeviceCapability: (
    headers: Headers,
    deviceId: string,
    capabilityId: string,
    body: SonyMflCommand,
    sendBefore: number,
  ) =>
    apiWrapper.post(
      EXTERNAL_API,
      `${toDevice(deviceId)}${path`/capabilities/${capabilityId}/execute`}`,
      { headers, body, sendBefore },
    ),
};
