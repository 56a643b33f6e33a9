import type { IdentitySettings } from '@/config/settings';

import { getServerTime } from '../serverTime';
import { askIdentityPool } from './ask';

/** Temporary credentials for the object storage. */
export interface Credentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
  expiration: Date;
}

interface GivenCredentials {
  AccessKeyId: string;
  SecretKey: string;
  SessionToken: string;
  /** Unix seconds. */
  Expiration: number;
}

/** Whether the credentials are valid for at least another minute. */
export const isFresh = ({ expiration }: Credentials) =>
  expiration.getTime() > getServerTime().getTime() + 60_000;

export const fetchCredentials = async (
  { poolEndpoint, region, identityPoolId, userPoolId }: IdentitySettings,
  idToken: string,
): Promise<Credentials> => {
  const Logins = { [`cognito-idp.${region}.amazonaws.com/${userPoolId}`]: idToken };
  const { IdentityId } = await askIdentityPool<{ IdentityId: string }>(poolEndpoint, 'GetId', {
    IdentityPoolId: identityPoolId,
    Logins,
  });
  const { Credentials: given } = await askIdentityPool<{ Credentials: GivenCredentials }>(
    poolEndpoint,
    'GetCredentialsForIdentity',
    { IdentityId, Logins },
  );
  return {
    accessKeyId: given.AccessKeyId,
    secretAccessKey: given.SecretKey,
    sessionToken: given.SessionToken,
    expiration: new Date(given.Expiration * 1000),
  };
};
