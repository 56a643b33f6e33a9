/** @jest-environment node */
import { RatocAuth, ratocPassword, renewRatocSession } from './ratoc';
import { withMember } from './testing';

const getCloud = withMember();
const account = { memberId: 'member', email: 'hanako@mail.corvane.example' };

const getTries = () =>
  getCloud()
    .requests({ api: 'remote', path: '/identity' })
    .filter(({ body }) => (body as { AuthFlow?: string }).AuthFlow === 'USER_SRP_AUTH');

/** Signed in at the maker, with a session that has to be made anew. */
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
  ['an account that has gone', 1, 400, 'UserNotFoundException'],
  ['an account that wants a new password', 1, 400, 'PasswordResetRequiredException'],
  ['too many questions', 3, 400, 'TooManyRequestsException'],
  ['a service that is down', 3, 503, undefined],
])('three presses with %s try to sign in %i times', async (_, tries, status, __type) => {
  getCloud().answer({ api: 'remote', path: '/identity', status, body: { __type } });
  for (let press = 0; press < 3; press++) await renewRatocSession(account);
  expect(getTries()).toHaveLength(tries);
  expect(ratocPassword.get(account.memberId)).toBe(tries > 1 ? 'hanako' : undefined);
});

test('a renewal whose answer is lost with the line holds up nobody for long', async () => {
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

test('who signs out while the session is made anew stays signed out', async () => {
  getCloud().answer({ api: 'remote', path: '/identity', delay: 300, times: 1 });
  const renewal = renewRatocSession(account);
  while (!getTries().length) await new Promise((resolve) => setTimeout(resolve, 5));
  await RatocAuth(account.memberId).signOut();
  ratocPassword.remove(account.memberId);
  await renewal;
  expect(await RatocAuth(account.memberId).getStoredUser()).toBeNull();
});
