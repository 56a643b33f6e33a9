/** @jest-environment node */
import { EXTERNAL_API, ORVEL_API, SERVICE_API } from '@/config/envMap';
import { settings } from '@/config/settings';
import { device } from '@/platform/device';

import { apiWrapper } from './apiWrapper';
import { configureApp, identity } from './clients';
import { withMember } from './testing';

const getCloud = withMember();

const getOperations = () =>
  getCloud()
    .requests()
    .map(({ method, path, headers }) => headers['x-amz-target'] ?? `${method} ${path}`)
    .map((name) => String(name).split('.').pop());

test('the app says who it is, whatever the caller says', async () => {
  const headers = { appid: 'other', AppVersion: '0', authorization: 'Bearer other', siteid: 'a' };
  device.version = '1.2.3';
  getCloud().answer({ path: '/echo', body: {} });
  await apiWrapper.get(ORVEL_API, '/echo', { headers });
  await apiWrapper.get(EXTERNAL_API, '/echo', { headers });
  const requests = getCloud().requests();
  expect(requests.map(({ api }) => api)).toEqual(['orvel', 'external']);
  for (const request of requests) {
    expect(request.headers).toMatchObject({
      appid: settings.appId,
      appversion: '1.2.3',
      authorization: await identity.getIdToken(),
      siteid: 'a',
    });
  }
});

test('the service API gets its key and no token', async () => {
  getCloud().answer({ path: '/usagedistro', body: { ok: 1 } });
  expect(await apiWrapper.get(SERVICE_API, '/usagedistro')).toEqual({ ok: 1 });
  const [request] = getCloud().requests({ path: '/usagedistro' });
  expect(request!.headers['x-api-key']).toBe(settings.serviceApi.key);
  expect(request!.headers.authorization).toBeUndefined();
});

test('an answer that changed the member reads them anew first', async () => {
  getCloud().answer({ path: '/users', status: 295 });
  const changed = await apiWrapper.put(ORVEL_API, '/users', { body: { nickname: 'はな' } });
  expect(changed).toMatchObject({ nickname: 'はな' });
  expect(getOperations()).toEqual(['PUT /users', 'GetUser']);
});

test('what was done stays done when the member cannot be read anew', async () => {
  getCloud().answer({ path: '/users', status: 295 });
  getCloud().answer({ api: 'identity', path: '/', status: 500 });
  const changed = await apiWrapper.put(ORVEL_API, '/users', { body: { nickname: 'はな' } });
  expect(changed).toMatchObject({ nickname: 'はな' });
});

test.each([400, 403, 404, 503])('status %i rejects with the answer', async (status) => {
  getCloud().answer({ path: '/users', status, code: 100 });
  const request = apiWrapper.get(ORVEL_API, '/users');
  await expect(request).rejects.toBeInstanceOf(Error);
  await expect(request).rejects.toMatchObject({ response: { status, data: { code: 100 } } });
  expect(getOperations()).toEqual(['GET /users']);
});

test('a refused token is renewed once, by all who hold it together', async () => {
  getCloud().answer({ path: '/users', status: 401, times: 2 });
  const ask = () => apiWrapper.get(ORVEL_API, '/users');
  await Promise.all([ask(), ask()]);
  const users = 'GET /users';
  expect(getOperations().sort()).toEqual([users, users, users, users, 'InitiateAuth']);

  getCloud().answer({ path: '/users', status: 401 });
  getCloud().clearRequests();
  await expect(ask()).rejects.toMatchObject({ response: { status: 401 } });
  expect(getOperations()).toEqual([users, 'InitiateAuth', users]);
});

test('no answer ends as a lost network', async () => {
  settings.requestTimeout = 100;
  getCloud().answer({ path: '/users', silent: true, times: 1 });
  const lost = await apiWrapper.get(ORVEL_API, '/users').catch((error: unknown) => error);
  expect(lost).toEqual(new Error('Network Error'));
  expect(lost).not.toHaveProperty('response');
});

test('without a session nothing is sent', async () => {
  await identity.signOut();
  getCloud().clearRequests();
  await expect(apiWrapper.get(ORVEL_API, '/users')).rejects.toThrow('Nobody is signed in');
  expect(getCloud().requests({ api: 'orvel' })).toEqual([]);
});

test('another environment counts from the next request on, an unknown one changes nothing', async () => {
  const askWhere = async () => {
    getCloud().clearRequests();
    await apiWrapper.get(ORVEL_API, '/users');
    return getCloud().requests({ path: '/users' })[0]!.mode;
  };
  configureApp('test');
  expect(await askWhere()).toBe('test');
  expect(() => configureApp('foo')).toThrow("'foo' environment is not allowed");
  expect(await askWhere()).toBe('test');
});
