import { EXTERNAL_API } from '@/config/envMap';
import type { Query, RequestOptions } from '@/platform/rest';

import { apiWrapper } from './apiWrapper';

/** A request that a content record describes. */
export interface ProxyRequest {
  /** The path below the proxy. */
  actionProxy: string;
  /** Absent fields may be null. */
  actionProxyData: {
    method?: string;
    headers?: RequestOptions['headers'] | null;
    body?: unknown;
    queryStringParameters?: Query | null;
  };
}

/** Whether a path stays below the place where it is put, however its points are written. */
const staysBelow = (place: string) =>
  place.startsWith('/') &&
  place
    // Addresses are read without these.
    .replace(/[\t\n\r]/g, '')
    .split(/[/\\?#]|%2f|%5c/i)
    .every((segment) => !/^(\.|%2e){1,2}$/i.test(segment));

export const actionProxyApi = async ({ actionProxy, actionProxyData }: ProxyRequest) => {
  const { method = '', headers, body, queryStringParameters: query } = actionProxyData;
  if (!Object.hasOwn(apiWrapper, method)) throw new Error(`No such request: ${method}`);
  if (!staysBelow(actionProxy)) throw new Error('The request leads out of its place');
  const send = apiWrapper[method as keyof typeof apiWrapper];
  return send(EXTERNAL_API, `/proxy${actionProxy}`, {
    headers: headers ?? undefined,
    body: body ?? undefined,
    query: query ?? undefined,
  });
};
