import { apiWrapper, type Send } from '../apiWrapper';
import { md5 } from './md5';

/** The header with the member's id. Empty without a link to the member service. */
export type DermsHeaders = { 'X-User-Id'?: string };

/** Sends requests that also contain the MD5 digest of the member's id, in the query. */
const named =
  (send: Send): Send =>
  (apiName, path, { headers, query, ...options } = {}) => {
    const userId = headers?.['X-User-Id'];
    const cu = userId ? md5(String(userId)) : undefined;
    return send(apiName, path, { ...options, headers, query: { ...query, cu } });
  };

export const energyserviceApiClient = {
  get: named(apiWrapper.get),
  post: named(apiWrapper.post),
  put: named(apiWrapper.put),
  patch: named(apiWrapper.patch),
  del: named(apiWrapper.del),
  head: named(apiWrapper.head),
} satisfies Record<string, Send>;
