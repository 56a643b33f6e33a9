import type { permissions as Phone } from '.';

/** Android 12 refuses a request for the precise location alone without asking the member. */
const mockAnswer = (asked: string[]) => {
  return asked.join() === 'android.permission.ACCESS_FINE_LOCATION' ? 'blocked' : 'granted';
};
jest.mock('react-native-permissions', () => ({
  request: async (permission: string) => mockAnswer([permission]),
  requestMultiple: async (asked: string[]) => {
    const answer = mockAnswer(asked);
    return Object.fromEntries(asked.map((permission) => [permission, answer]));
  },
}));

const { permissions } = jest.requireActual<{ permissions: typeof Phone }>('./index.ts');

test.each(['ACCESS_FINE_LOCATION', 'BLUETOOTH_SCAN'])('asks the member for %s', async (name) => {
  await expect(permissions.request(`android.permission.${name}`)).resolves.toBe('granted');
});
