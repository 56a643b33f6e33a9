import { env } from './env';
import { envMap, externalApiConfig, ORVEL_API } from './envMap';
import { EnvStorage } from './envStorage';

beforeEach(() => {
  localStorage.clear();
  env.mode = 'production';
});
afterEach(() => jest.restoreAllMocks());

test('returns the stored environment, or the current one if none can be read', async () => {
  jest.replaceProperty(env, 'forTesters', true);
  expect(await EnvStorage.getMode()).toBe('production');
  await EnvStorage.setMode('test');
  expect(localStorage.getItem('@EnvStorage:mode')).toBe('test');
  expect(await EnvStorage.getMode()).toBe('test');
  jest.spyOn(localStorage, 'getItem').mockImplementation(() => {
    throw new Error('locked');
  });
  expect(await EnvStorage.getMode()).toBe('production');
});

test('ignores a stored environment in a release', async () => {
  jest.replaceProperty(env, 'forTesters', false);
  await EnvStorage.setMode('test');
  expect(await EnvStorage.getMode()).toBe('production');
});

test('returns the addresses of the new environment after a switch', () => {
  const read = () => [envMap.apiEndpoint, externalApiConfig.apiEndpoint, envMap.apiName];
  expect(read()).toEqual([
    'http://cloud.test/production/orvel',
    'http://cloud.test/production/external',
    ORVEL_API,
  ]);
  env.mode = 'dev';
  expect(read()).toEqual([
    'http://cloud.test/dev/orvel',
    'http://cloud.test/dev/external',
    ORVEL_API,
  ]);
});

test('rejects unknown environments and keeps the current one', () => {
  env.mode = 'test';
  for (const mode of ['foo', '', 'constructor']) {
    expect(() => {
      env.mode = mode;
    }).toThrow(`'${mode}' environment is not allowed`);
  }
  expect(env.mode).toBe('test');
});
