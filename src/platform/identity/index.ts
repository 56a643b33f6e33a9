import {
  CognitoAccessToken,
  CognitoIdToken,
  CognitoRefreshToken,
  CognitoUser,
  CognitoUserPool,
  CognitoUserSession,
  type ICognitoStorage,
} from 'amazon-cognito-identity-js';

import { settings as appSettings, type IdentitySettings } from '@/config/settings';

import { inTime } from '../rest';
import { askIdentityService } from './ask';
import { fetchCredentials, isFresh, type Credentials } from './credentials';

export interface IdentityUser {
  username: string;
}

interface Tokens {
  IdToken: string;
  AccessToken: string;
  RefreshToken: string;
}

/** The client of one identity service. The app has two, each with a session of its own. */
export const createIdentity = (storage: ICognitoStorage & { sync: () => Promise<void> }) => {
  let service: ReturnType<typeof connect> | undefined;
  let session: ReturnType<typeof openSession> | undefined;
  let credentials: Promise<Credentials> | undefined;

  const configure = (settings: IdentitySettings) => {
    service?.storage.close();
    service = connect(settings, storage);
    session = undefined;
    credentials = undefined;
  };

  const getService = async () => {
    await storage.sync();
    if (!service) throw new Error('The identity service is not configured');
    return service;
  };

  const openSession = async () => {
    const user = (await getService()).pool.getCurrentUser();
    if (!user) throw new Error('Nobody is signed in');
    const opened = await toPromise<CognitoUserSession>((callback) => user.getSession(callback));
    return { user, idToken: opened.getIdToken().getJwtToken() };
  };

  /** Requests that find the session expired wait for the same renewal. */
  const getSession = () => {
    session ??= openSession().finally(() => {
      session = undefined;
    });
    return session;
  };

  /** The token that opens the app's own servers. An expired session is renewed first. */
  const getIdToken = async () => (await getSession()).idToken;

  return {
    configure,
    getIdToken,

    signIn: async (username: string, password: string): Promise<IdentityUser> => {
      const { settings, pool, storage: Storage } = await getService();
      // The library's own way in needs the phone's cryptography, which this one does without.
      const { AuthenticationResult: tokens } = await askIdentityService<{
        AuthenticationResult?: Tokens;
      }>(settings.endpoint, 'InitiateAuth', {
        AuthFlow: 'USER_PASSWORD_AUTH',
        ClientId: settings.userPoolWebClientId,
        AuthParameters: { USERNAME: username, PASSWORD: password },
      });
      if (!tokens) throw new Error('A password is not enough to sign in');
      new CognitoUser({ Username: username, Pool: pool, Storage }).setSignInUserSession(
        new CognitoUserSession({
          IdToken: new CognitoIdToken(tokens),
          AccessToken: new CognitoAccessToken(tokens),
          RefreshToken: new CognitoRefreshToken(tokens),
        }),
      );
      return { username };
    },

    /** Looks only at what is stored on the phone, and asks no server. */
    getStoredUser: async (): Promise<IdentityUser | null> => {
      const user = (await getService()).pool.getCurrentUser();
      return user ? { username: user.getUsername() } : null;
    },

    /** Reads the signed-in user anew from the service. */
    refreshUser: async (): Promise<void> => {
      const { user } = await getSession();
      await toPromise((callback) => user.getUserData(callback, { bypassCache: true }));
    },

    changePassword: async (oldPassword: string, newPassword: string): Promise<void> => {
      const { user } = await getSession();
      await toPromise((callback) => user.changePassword(oldPassword, newPassword, callback));
    },

    /** Always ends the session on this phone. Whether the service hears of it doesn't matter. */
    signOut: async (): Promise<void> => {
      // A phone that can't read its storage holds no session open either.
      await storage.sync().catch(() => {});
      const user = service?.pool.getCurrentUser();
      if (!service || !user) return;
      const { settings, storage: tokens } = service;
      const { endpoint, userPoolWebClientId: ClientId } = settings;
      const name = `CognitoIdentityServiceProvider.${ClientId}.${user.getUsername()}.refreshToken`;
      const Token = tokens.getItem(name);
      user.signOut();
      configure(settings);
      // The library's own way would hold the member back for as long as it repeats a failure.
      if (Token) askIdentityService(endpoint, 'RevokeToken', { Token, ClientId }).catch(() => {});
    },

    getCredentials: async (): Promise<Credentials> => {
      const known = credentials;
      const current = await known?.catch(() => undefined);
      if (current && isFresh(current)) return current;
      // Of those who find them missing at the same moment, one asks.
      if (credentials === known) credentials = undefined;
      credentials ??= Promise.all([getService(), getIdToken()]).then(([{ settings }, idToken]) =>
        fetchCredentials(settings, idToken),
      );
      return credentials;
    },
  };
};

export type Identity = ReturnType<typeof createIdentity>;

const connect = (settings: IdentitySettings, tokens: ICognitoStorage) => {
  const storage = toClosable(tokens);
  const pool = new CognitoUserPool({
    UserPoolId: settings.userPoolId,
    ClientId: settings.userPoolWebClientId,
    endpoint: settings.endpoint,
    Storage: storage,
    AdvancedSecurityDataCollectionFlag: false,
  });
  return { settings, pool, storage };
};

/** Once closed, it takes nothing more: a late renewal must not sign a member in again. */
const toClosable = (storage: ICognitoStorage) => {
  let isOpen = true;
  return {
    getItem: (key: string) => storage.getItem(key),
    setItem: (key: string, value: string) => {
      if (isOpen) storage.setItem(key, value);
    },
    removeItem: (key: string) => {
      if (isOpen) storage.removeItem(key);
    },
    clear: () => {
      if (isOpen) storage.clear();
    },
    close: () => {
      isOpen = false;
    },
  };
};

type Callback<Result> = (error?: Error | null, result?: Result | null) => void;

const toPromise = <Result>(call: (callback: Callback<Result>) => void): Promise<Result> =>
  inTime(
    appSettings.requestTimeout,
    () =>
      new Promise((resolve, reject) =>
        call((error, result) => (error ? reject(error) : resolve(result as Result))),
      ),
  );
