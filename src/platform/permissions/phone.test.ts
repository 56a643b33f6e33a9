import type { permissions as Phone } from '.';

/** Android 12: whoever asks for the exact place alone is refused, and the member sees nothing. */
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

test.each(['ACCESS_FINE_LOCATION', 'BLUETOOTH_SCAN'])(
  'the member is asked for %s',
  async (name) => {
    await expect(permissions.request(`android.permission.${name}`)).resolves.toBe('granted');
  },
);
