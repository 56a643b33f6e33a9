import { apiWrapper, type Send } from '../apiWrapper';
import { md5 } from './md5';

/** For whom the app asks. Absent as long as the phone has no link to the member service. */
export type DermsHeaders = { 'X-User-Id'?: string };

/** The energy service wants to hear the member's name twice: as it is, and as a digest. */
const named =
  (send: Send): Send =>
  (apiName, path, { headers, query, ...options } = {}) => {
    const userId = headers?.['X-User-Id'];
    const cu = userId ? md5(String(userId)) : undefined;
    return send(apiName, path, { ...options, headers, query: { ...query, cu } });
  };

/** Requests to the energy service. */
export const energyserviceApiClient = {
  get: named(apiWrapper.get),
  post: named(apiWrapper.post),
  put: named(apiWrapper.put),
  patch: named(apiWrapper.patch),
  del: named(apiWrapper.del),
  head: named(apiWrapper.head),
} satisfies Record<string, Send>;
