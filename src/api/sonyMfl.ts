import { EXTERNAL_API } from '@/config/envMap';
import type { RequestOptions } from '@/platform/rest';

import { toRecord } from './responses';
import { apiWrapper } from './apiWrapper';
import { path } from './path';

type Headers = RequestOptions['headers'];

/** What the light was last set to, as far as it knows. */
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
    /** Anything but true: it restarts, or has no power. */
    online?: boolean;
    custom?: SonyMflCustomState;
  };
}

export interface SonyMflCommand {
  /** One at most, by the name that the capability gives it. */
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
