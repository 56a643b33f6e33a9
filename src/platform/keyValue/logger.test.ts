import { keyValue } from './index';
import { AsyncStorageLogger } from './logger';

afterEach(() => jest.restoreAllMocks());

test('returns all stored entries, or as much as can be read', async () => {
  localStorage.clear();
  localStorage.setItem('@EnvStorage:mode', 'test');
  const keys = ['@EnvStorage:mode'];
  expect(await AsyncStorageLogger.log()).toEqual({ keys, values: [['@EnvStorage:mode', 'test']] });
  const refuse = async () => {
    throw new Error('locked');
  };
  jest.spyOn(keyValue, 'getMany').mockImplementation(refuse);
  expect(await AsyncStorageLogger.log()).toEqual({ keys, values: undefined });
  jest.spyOn(keyValue, 'getAllKeys').mockImplementation(refuse);
  expect(await AsyncStorageLogger.log()).toEqual({ keys: [], values: undefined });
});
