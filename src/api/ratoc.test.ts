/** @jest-environment node */
import { RatocAuth, ratocPassword, renewRatocSession } from './ratoc';
import { withMember } from './testing';

const getCloud = withMember();
const account = { memberId: 'member', email: 'hanako@mail.corvane.example' };

const getTries = () =>
  getCloud()
    .requests({ api: 'remote', path: '/identity' })
    .filter(({ body }) => (body as { AuthFlow?: string }).AuthFlow === 'USER_SRP_AUTH');

/** Stores the password for the maker's service, and ends the session there. */
beforeEach(async () => {
  jest.restoreAllMocks();
  const client = RatocAuth(account.memberId);
  await client.signIn(account.email, 'hanako');
  ratocPassword.set(account.memberId, 'hanako');
  await client.signOut();
  getCloud().clearRequests();
});

test.each([
  ['an outdated password', 1, 400, 'NotAuthorizedException'],
  ['a deleted account', 1, 400, 'UserNotFoundException'],
  ['an account that needs a new password', 1, 400, 'PasswordResetRequiredException'],
  ['too many requests', 3, 400, 'TooManyRequestsException'],
  ['a service that is down', 3, 503, undefined],
])(
  'with %s, three renewals of the session try to sign in %i times',
  async (_, tries, status, __type) => {
    getCloud().answer({ api: 'remote', path: '/identity', status, body: { __type } });
    for (let press = 0; press < 3; press++) await renewRatocSession(account);
    expect(getTries()).toHaveLength(tries);
    expect(ratocPassword.get(account.memberId)).toBe(tries > 1 ? 'hanako' : undefined);
  },
);

test('replaces a renewal that has had no response for ten seconds', async () => {
  const client = RatocAuth(account.memberId);
  await client.signIn(account.email, 'hanako');
  const POOL = { api: 'remote', path: '/identity-pool' };
  getCloud().answer({ ...POOL, silent: true, times: 1 });
  void renewRatocSession(account);
  while (!getCloud().requests(POOL).length) await new Promise((resolve) => setTimeout(resolve, 5));
  const later = Date.now() + 11_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  await renewRatocSession(account);
  await client.getCredentials();
  expect(getCloud().requests(POOL)).toHaveLength(3);
});

test('does not sign in again after a sign-out during the renewal', async () => {
  const late = { api: 'remote', path: '/identity', isHeld: true, times: 1 };
  const respond = getCloud().answer(late);
  const renewal = renewRatocSession(account);
  while (!getTries().length) await new Promise((resolve) => setTimeout(resolve, 5));
  await RatocAuth(account.memberId).signOut();
  ratocPassword.remove(account.memberId);
  respond();
  await renewal;
  expect(await RatocAuth(account.memberId).getStoredUser()).toBeNull();
});
