import { APP_ID, env } from '@/config/env';
import { envMap, ORVEL_API, SERVICE_API, type ApiName } from '@/config/envMap';
import { settings } from '@/config/settings';
import { findAnswer } from '@/examples';
import { device } from '@/platform/device';
import {
  HttpError,
  joinHeaders,
  sendRequest,
  type Method,
  type RequestOptions,
} from '@/platform/rest';

import { identity, serviceHeader, toCustomHeader } from './clients';

const UNAUTHORIZED = 401;
/** The server has done what was asked, and the member's record has changed on the way. */
const USER_CHANGED = 295;

export type Send = (apiName: ApiName, path: string, options?: RequestOptions) => Promise<unknown>;

export const toAppHeaders = () => ({ appid: APP_ID, appversion: device.version });

const send =
  (method: Method): Send =>
  async (apiName, path, { headers, ...options } = {}) => {
    const example = env.isModelMockMode && (await findAnswer(method, path));
    if (example) return example;
    const ask = (access: Record<string, string>) =>
      sendRequest({
        ...options,
        method,
        url: envMap.toEndpoint(apiName) + path,
        headers: joinHeaders(headers, toAppHeaders(), access),
        timeout: settings.requestTimeout,
      });
    const access = apiName === SERVICE_API ? serviceHeader : await toCustomHeader();
    const { status, data } = await ask(access).catch(async (error: unknown) => {
      // Only the platform's refusal is about this token; the utility's is about its own sign-in.
      const isRefused = error instanceof HttpError && error.response.status === UNAUTHORIZED;
      if (apiName !== ORVEL_API || !isRefused || !('Authorization' in access)) throw error;
      const renewed = await toCustomHeader(access.Authorization).catch(() => {
        throw error;
      });
      return ask(renewed);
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
