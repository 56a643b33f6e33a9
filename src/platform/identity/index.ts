import {
  AuthenticationDetails,
  CognitoUser,
  CognitoUserPool,
  type CognitoUserSession,
  type ICognitoStorage,
} from 'amazon-cognito-identity-js';

import type { IdentitySettings } from '@/config/settings';

import { sendRequest } from '../rest';

export interface IdentityUser {
  username: string;
}

/** Opens the object storage for a while. */
export interface Credentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
  expiration?: Date;
}

type Callback<Result> = (error: Error | null | undefined, result?: Result) => void;

const toPromise = <Result>(call: (callback: Callback<Result>) => void): Promise<Result> =>
  new Promise((resolve, reject) =>
    call((error, result) => (error ? reject(error) : resolve(result as Result))),
  );

/** The client of one identity service. The app has two, each with a session of its own. */
export const createIdentity = (storage: ICognitoStorage & { sync: () => Promise<void> }) => {
  let settings: IdentitySettings | undefined;
  let pool: CognitoUserPool | undefined;
  let credentials: Promise<Credentials> | undefined;

  const getUser = async (): Promise<CognitoUser> => {
    await storage.sync();
    const user = pool?.getCurrentUser();
    if (!user) throw new Error('Nobody is signed in');
    return user;
  };

  const getSession = async (user: CognitoUser) =>
    toPromise<CognitoUserSession>((callback) =>
      user.getSession((error: Error | null, session: CognitoUserSession | null) =>
        callback(error, session ?? undefined),
      ),
    );

  const getIdToken = async () => (await getSession(await getUser())).getIdToken().getJwtToken();

  return {
    configure: (next: IdentitySettings) => {
      settings = next;
      credentials = undefined;
      pool = new CognitoUserPool({
        UserPoolId: next.userPoolId,
        ClientId: next.userPoolWebClientId,
        endpoint: next.endpoint,
        Storage: storage,
        AdvancedSecurityDataCollectionFlag: false,
      });
    },

    signIn: async (username: string, password: string): Promise<IdentityUser> => {
      await storage.sync();
      if (!pool) throw new Error('The identity service is not configured');
      const user = new CognitoUser({ Username: username, Pool: pool, Storage: storage });
      user.setAuthenticationFlowType('USER_PASSWORD_AUTH');
      const details = new AuthenticationDetails({ Username: username, Password: password });
      await new Promise((resolve, reject) =>
        user.authenticateUser(details, { onSuccess: resolve, onFailure: reject }),
      );
      return { username: user.getUsername() };
    },

    /** Looks only at what is stored on the phone, and asks no server. */
    getStoredUser: async (): Promise<IdentityUser | null> => {
      await storage.sync();
      const user = pool?.getCurrentUser();
      return user ? { username: user.getUsername() } : null;
    },

    /** The token that opens the app's own servers. An expired session is renewed first. */
    getIdToken,

    /** Reads the signed-in user anew from the service. */
    refreshUser: async (): Promise<void> => {
      const user = await getUser();
      await getSession(user);
      await toPromise((callback) =>
        user.getUserData((error, data) => callback(error, data), { bypassCache: true }),
      );
    },

    changePassword: async (oldPassword: string, newPassword: string): Promise<void> => {
      const user = await getUser();
      await getSession(user);
      await toPromise((callback) => user.changePassword(oldPassword, newPassword, callback));
    },

    /** Always ends the session on this phone. Whether the service hears of it doesn't matter. */
    signOut: async (): Promise<void> => {
      credentials = undefined;
      const user = await getUser().catch(() => null);
      if (!user || !settings) return;
      const { endpoint, userPoolWebClientId: ClientId } = settings;
      const name = `CognitoIdentityServiceProvider.${ClientId}.${user.getUsername()}.refreshToken`;
      const Token = storage.getItem(name);
      user.signOut();
      // The library's own way would hold the member back for as long as it repeats a failure.
      if (Token) sendRevocation(endpoint, { Token, ClientId }).catch(() => {});
    },

    getCredentials: async (): Promise<Credentials> => {
      if (!settings) throw new Error('The identity service is not configured');
      const current = await credentials?.catch(() => undefined);
      if (current && isFresh(current)) return current;
      credentials = fetchCredentials(settings, getIdToken);
      return credentials;
    },
  };
};

export type Identity = ReturnType<typeof createIdentity>;

/** A minute is left for what they are wanted for. */
const isFresh = ({ expiration }: Credentials) =>
  !!expiration && expiration.getTime() > Date.now() + 60_000;

const sendRevocation = (url: string, body: { Token: string; ClientId: string }) =>
  sendRequest({
    method: 'POST',
    url,
    headers: {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': 'AWSCognitoIdentityProviderService.RevokeToken',
    },
    body,
    timeout: 10_000,
  });

const fetchCredentials = async (
  { poolEndpoint, region, identityPoolId, userPoolId }: IdentitySettings,
  getIdToken: () => Promise<string>,
): Promise<Credentials> => {
  const Logins = { [`cognito-idp.${region}.amazonaws.com/${userPoolId}`]: await getIdToken() };
  const ask = async <Answer>(operation: string, body: object): Promise<Answer> => {
    const answer = await fetch(poolEndpoint, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/x-amz-json-1.1',
        'X-Amz-Target': `AWSCognitoIdentityService.${operation}`,
      },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${operation} was refused with ${answer.status}`);
    return answer.json();
  };
  const { IdentityId } = await ask<{ IdentityId: string }>('GetId', {
    IdentityPoolId: identityPoolId,
    Logins,
  });
  const { Credentials: given } = await ask<{
    Credentials: {
      AccessKeyId: string;
      SecretKey: string;
      SessionToken: string;
      Expiration: number;
    };
  }>('GetCredentialsForIdentity', { IdentityId, Logins });
  return {
    accessKeyId: given.AccessKeyId,
    secretAccessKey: given.SecretKey,
    sessionToken: given.SessionToken,
    expiration: new Date(given.Expiration * 1000),
  };
};
