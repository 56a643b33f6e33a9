import { APP_ID } from '@/config/env';
import { envMap, SERVICE_API, type ApiName } from '@/config/envMap';
import { settings } from '@/config/settings';
import { device } from '@/platform/device';
import { sendRequest, type Method, type RequestOptions } from '@/platform/rest';

import { identity, serviceHeader, toCustomHeader } from './clients';

/** The server has done what was asked, and the member's record has changed on the way. */
const USER_CHANGED = 295;

export type Send = (apiName: ApiName, path: string, options?: RequestOptions) => Promise<unknown>;

export const toAppHeaders = () => ({ appid: APP_ID, appversion: device.version });

/** The app's own headers win, in whatever letters the caller writes the same ones. */
const withOwnHeaders = (headers: RequestOptions['headers'] = {}, own: Record<string, string>) => {
  const names = Object.keys(own).map((name) => name.toLowerCase());
  const others = Object.entries(headers).filter(([name]) => !names.includes(name.toLowerCase()));
  return { ...Object.fromEntries(others), ...own };
};

const send =
  (method: Method): Send =>
  async (apiName, path, { headers, ...options } = {}) => {
    const access = apiName === SERVICE_API ? serviceHeader : await toCustomHeader();
    const { status, data } = await sendRequest({
      ...options,
      method,
      url: envMap.toEndpoint(apiName) + path,
      headers: withOwnHeaders(headers, { ...toAppHeaders(), ...access }),
      timeout: settings.requestTimeout,
    });
    // A failure here must not make what was done look undone.
    if (status === USER_CHANGED) await identity.refreshUser().catch(() => {});
    return data;
  };

/** Requests to the app's own servers: they carry the app's headers and give the answer's body. */
export const apiWrapper = {
  get: send('GET'),
  post: send('POST'),
  put: send('PUT'),
  patch: send('PATCH'),
  del: send('DELETE'),
  head: send('HEAD'),
} satisfies Record<string, Send>;
