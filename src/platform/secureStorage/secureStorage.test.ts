import { secureStorage } from '.';

const refuse = () =>
  jest.spyOn(localStorage, 'getItem').mockImplementation(() => {
    throw new Error('locked');
  });

beforeEach(() => secureStorage.setItem('key', 'abc'));
afterEach(() => {
  jest.restoreAllMocks();
  lumadexLevers.appState.set();
});

test('retries a failed read when the member opens the app', async () => {
  lumadexLevers.appState.set('background');
  const store = refuse();
  const value = secureStorage.getItem('key');
  const settled = jest.fn();
  void value.then(settled, settled);
  await new Promise((resolve) => setTimeout(resolve, 2000));
  expect(settled).not.toHaveBeenCalled();

  store.mockRestore();
  lumadexLevers.appState.set('active');
  expect(await value).toBe('abc');
});

test('rejects if reading keeps failing, and returns null for a missing entry', async () => {
  expect(await secureStorage.getItem('other')).toBeNull();
  refuse();
  await expect(secureStorage.getItem('key')).rejects.toThrow('locked');
});
