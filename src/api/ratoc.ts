import { settings } from '@/config/settings';
import { createIdentity, isAuthRejection, toOwnStorage, type Identity } from '@/platform/identity';
import { MemoryStorage } from '@/platform/identity/memoryStorage';
import { withDeadline } from '@/platform/deadline';
import { exchange } from '@/platform/rest';
import { createSigner } from '@/platform/signing';

/** What one member of this phone keeps at the controllers' maker. */
const toStorage = (memberId: string) => toOwnStorage(MemoryStorage, `ratoc:${memberId}:`);

const clients = new Map<string, Identity>();

/** The maker's identity service. A session there belongs to the member who made it. */
export const RatocAuth = (memberId: string): Identity => {
  const known = clients.get(memberId);
  if (known) return known;
  const client = createIdentity(toStorage(memberId));
  client.configure(settings.remoteControl);
  clients.set(memberId, client);
  return client;
};

const PASSWORD = 'password';

/** The member's password there, which signs in again by itself. It lies in the secure storage. */
export const ratocPassword = {
  get: (memberId: string) => toStorage(memberId).getItem(PASSWORD) ?? undefined,
  set: (memberId: string, password: string) => {
    giveUpRenewal(memberId);
    toStorage(memberId).setItem(PASSWORD, password);
  },
  remove: (memberId: string) => {
    giveUpRenewal(memberId);
    toStorage(memberId).removeItem(PASSWORD);
  },
};

export interface RatocAccount {
  /** The member of this app. */
  memberId: string;
  email?: string;
}

interface Renewal {
  end: Promise<void>;
  attempt: AbortController;
  /** By the phone's clock. */
  lostFrom: number;
}

/** Those that run, by member. */
const renewals = new Map<string, Renewal>();

/** Milliseconds. A line that comes back after a gap brings no answer to what was asked before it. */
const LOST = 10_000;

/** Whoever has signed out meanwhile, or with another password, isn't signed in by the former one. */
const giveUpRenewal = (memberId: string) => renewals.get(memberId)?.attempt.abort();

/**
 * Has the account's session ready, so that a press waits for nothing but its signal. One that can't
 * be renewed any more is made anew, as long as the password is known. A refused password is
 * forgotten: trying it with each press could lock the account.
 */
export const renewRatocSession = ({ memberId, email }: RatocAccount): Promise<void> => {
  const attempt = new AbortController();
  const renew = async () => {
    const client = RatocAuth(memberId);
    try {
      await client.getCredentials();
    } catch (error) {
      const password = ratocPassword.get(memberId);
      if (!isAuthRejection(error) || !email || !password) return;
      await client.signIn(email, password, attempt.signal).catch((refusal) => {
        if (isAuthRejection(refusal) && !attempt.signal.aborted) ratocPassword.remove(memberId);
      });
    }
  };
  const running = renewals.get(memberId);
  if (running && Date.now() < running.lostFrom) return running.end;
  if (running) {
    running.attempt.abort();
    // What it waits for, others would wait for too.
    RatocAuth(memberId).configure(settings.remoteControl);
  }
  const end = renew().finally(() => {
    if (renewals.get(memberId)?.attempt === attempt) renewals.delete(memberId);
  });
  renewals.set(memberId, { end, attempt, lostFrom: Date.now() + LOST });
  return end;
};

/** Whether the account opens again only when the member signs in there. */
export const needsRatocSignIn = async (memberId: string) =>
  !ratocPassword.get(memberId) && !(await RatocAuth(memberId).getStoredUser());

/** The maker's service that makes controllers send. */
export const RatocAPI = (account: RatocAccount) => ({
  /** It leaves by that moment of the phone's clock, or never: then it rejects with `DeadlineError`. */
  put: async <Reply>(path: string, body: object, sendBefore: number): Promise<Reply> => {
    const { apiUrl, region } = settings.remoteControl;
    const request = {
      method: 'PUT',
      url: apiUrl + path,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    };
    const sign = async () => {
      await renewRatocSession(account);
      const credentials = await RatocAuth(account.memberId).getCredentials();
      const signer = await createSigner({ service: 'execute-api', region, credentials });
      return signer.sign(request);
    };
    const headers = await withDeadline(sendBefore, sign());
    const { data } = await exchange(
      request.url,
      { ...request, headers, timeout: settings.requestTimeout },
      (answer) => answer.json() as Promise<Reply>,
    );
    return data;
  },
});
