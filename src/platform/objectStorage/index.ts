import { settings as appSettings, type EnvironmentSettings } from '@/config/settings';

import type { Credentials } from '../identity/credentials';
import { exchange } from '../rest';
import { createSigner, toAddress } from '../signing';

type Method = 'GET' | 'HEAD' | 'PUT';

/** Seconds for which a given address opens its object. */
const ADDRESS_LIFE = 900;

interface StoredObject {
  LastModified?: Date;
}

/** Public objects of one bucket. Whoever reads or writes signs with the member's credentials. */
export const createObjectStorage = (getCredentials: () => Promise<Credentials>) => {
  let settings: EnvironmentSettings['storage'] | undefined;

  const toRequest = (method: Method, key: string, headers: Record<string, string> = {}) => {
    if (!settings) throw new Error('The object storage is not configured');
    const { protocol, hostname, port, pathname } = new URL(settings.endpoint);
    const path = [settings.bucket, 'public', ...key.split('/')].map(encodeURIComponent).join('/');
    return {
      method,
      protocol,
      hostname,
      port: port ? Number(port) : undefined,
      path: `${pathname.replace(/\/$/, '')}/${path}`,
      headers: { host: port ? `${hostname}:${port}` : hostname, ...headers },
    };
  };

  const toSigner = async () =>
    createSigner({
      service: 's3',
      region: settings?.region ?? '',
      credentials: await getCredentials(),
    });

  const send = async (method: Method, key: string, body?: BodyInit, contentType?: string) => {
    const request = toRequest(method, key, {
      'x-amz-content-sha256': 'UNSIGNED-PAYLOAD',
      ...(contentType && { 'content-type': contentType }),
    });
    const signer = await toSigner();
    const { headers } = await signer.sign(request, { signingDate: new Date() });
    // Browsers set the host themselves.
    const { host: _, ...sent } = headers;
    return exchange(
      toAddress(request),
      { method, headers: sent, body, timeout: appSettings.requestTimeout },
      (answer) => answer.arrayBuffer(),
    );
  };

  return {
    configure: (next: EnvironmentSettings['storage']) => {
      settings = next;
    },

    put: async (key: string, body: BodyInit, contentType: string): Promise<void> => {
      await send('PUT', key, body, contentType);
    },

    head: async (key: string): Promise<StoredObject> => {
      const modified = (await send('HEAD', key)).headers['last-modified'];
      return modified ? { LastModified: new Date(modified) } : {};
    },

    download: async (key: string): Promise<Uint8Array> =>
      new Uint8Array((await send('GET', key)).data),

    /** An address under which the object can be shown for a while. */
    getAddress: async (key: string): Promise<string> => {
      const signer = await toSigner();
      const signed = await signer.presign(toRequest('GET', key), { expiresIn: ADDRESS_LIFE });
      return toAddress(signed);
    },
  };
};

export type ObjectStorage = ReturnType<typeof createObjectStorage>;
