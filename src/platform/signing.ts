import type { Credentials } from './identity/credentials';

interface Options {
  service: string;
  region: string;
  credentials: Credentials;
}

/** Signs requests as the member. It takes much code, which the start has no use for. */
export const createSigner = async (options: Options) => {
  const [{ SignatureV4 }, { Sha256 }] = await Promise.all([
    import('@smithy/signature-v4'),
    import('@aws-crypto/sha256-js'),
  ]);
  // The path is encoded already, once, as the servers want it.
  return new SignatureV4({ ...options, sha256: Sha256, uriEscapePath: false });
};

interface Addressed {
  protocol: string;
  hostname: string;
  port?: number;
  path: string;
  query?: Record<string, string | string[] | null>;
}

export const toAddress = ({ protocol, hostname, port, path, query = {} }: Addressed) => {
  const text = Object.entries(query)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return `${protocol}//${hostname}${port ? `:${port}` : ''}${path}${text && `?${text}`}`;
};
