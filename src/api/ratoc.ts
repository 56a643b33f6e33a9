import { settings } from '@/config/settings';
import {
  createIdentity,
  SESSION_OVER,
  type Identity,
  type SessionStorage,
} from '@/platform/identity';
import { MemoryStorage } from '@/platform/identity/memoryStorage';
import { exchange } from '@/platform/rest';
import { createSigner } from '@/platform/signing';

const config = settings.remoteControl;

/** What one member of this phone keeps at the controllers' maker. */
const toOwnStorage = (memberId: string): SessionStorage => {
  const own = (key: string) => `ratoc:${memberId}:${key}`;
  return {
    sync: MemoryStorage.sync,
    getItem: (key) => MemoryStorage.getItem(own(key)),
    setItem: (key, value) => MemoryStorage.setItem(own(key), value),
    removeItem: (key) => MemoryStorage.removeItem(own(key)),
    // Nothing else on the phone has to go with it.
    clear: () => {},
  };
};

const clients = new Map<string, Identity>();

/** The maker's identity service. A session there belongs to the member who made it. */
export const RatocAuth = (memberId: string): Identity => {
  const known = clients.get(memberId);
  if (known) return known;
  const client = createIdentity(toOwnStorage(memberId));
  client.configure(config);
  clients.set(memberId, client);
  return client;
};

const PASSWORD = 'password';

/** The member's password there, which signs in again by itself. It lies in the secure storage. */
export const ratocPassword = {
  get: (memberId: string) => toOwnStorage(memberId).getItem(PASSWORD) ?? undefined,
  set: (memberId: string, password: string) =>
    void toOwnStorage(memberId).setItem(PASSWORD, password),
  remove: (memberId: string) => void toOwnStorage(memberId).removeItem(PASSWORD),
};

export interface RatocAccount {
  /** The member of this app. */
  memberId: string;
  email?: string;
}

const renewals = new Map<string, Promise<void>>();

/** Whether the maker has said no. No answer isn't one. */
export const isRefusal = (error: unknown) => (error as { code?: string }).code === SESSION_OVER;

/**
 * Has the account's session ready, so that a press waits for nothing but its signal. One that can't
 * be renewed any more is made anew, as long as the password is known. A refused password is
 * forgotten: trying it with each press could lock the account.
 */
export const renewRatocSession = ({ memberId, email }: RatocAccount): Promise<void> => {
  const renew = async () => {
    const client = RatocAuth(memberId);
    try {
      await client.getCredentials();
    } catch (error) {
      const password = ratocPassword.get(memberId);
      if (!isRefusal(error) || !email || !password) return;
      await client.signIn(email, password).catch((refusal) => {
        // The member may have typed a new one meanwhile.
        const isStored = ratocPassword.get(memberId) === password;
        if (isRefusal(refusal) && isStored) ratocPassword.remove(memberId);
      });
    }
  };
  const running = renewals.get(memberId);
  if (running) return running;
  const renewal = renew().finally(() => renewals.delete(memberId));
  renewals.set(memberId, renewal);
  return renewal;
};

/** The maker's service that makes controllers send. */
export const RatocAPI = (memberId: string) => ({
  put: async <Reply>(path: string, body: object): Promise<Reply> => {
    const request = {
      method: 'PUT',
      url: config.apiUrl + path,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    };
    const signer = await createSigner({
      service: 'execute-api',
      region: config.region,
      credentials: await RatocAuth(memberId).getCredentials(),
    });
    const { data } = await exchange(
      request.url,
      { ...request, headers: await signer.sign(request), timeout: settings.requestTimeout },
      (answer) => answer.json() as Promise<Reply>,
    );
    return data;
  },
});
