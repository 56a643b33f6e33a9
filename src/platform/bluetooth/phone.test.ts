import { system } from '../system';
import type { central as Phone } from '.';

const mockCuts = new Set<(cut: { peripheral: string }) => void>();
let mockRefuse: ((reason: string) => void) | undefined;

/** An iPhone: it says that a link has ended before it has, and then ends a new one along with it. */
jest.mock('react-native-ble-manager', () => ({
  __esModule: true,
  BleScanMode: {},
  BleState: { On: 'on', Unknown: 'unknown' },
  default: {
    start: async () => {},
    checkState: async () => 'on',
    onDidUpdateState: (listener: (update: { state: string }) => void) => {
      listener({ state: 'on' });
      return { remove: () => {} };
    },
    onDisconnectPeripheral: (listener: (cut: { peripheral: string }) => void) => {
      mockCuts.add(listener);
      return { remove: () => mockCuts.delete(listener) };
    },
    connect: () =>
      new Promise<void>((resolve, reject) => {
        mockRefuse = reject;
        setTimeout(resolve, 50);
      }),
    disconnect: async (peripheral: string) => {
      setTimeout(() => {
        mockRefuse?.('Peripheral did disconnect');
        for (const listener of mockCuts) listener({ peripheral });
      }, 20);
    },
  },
}));

const { central } = jest.requireActual<{ central: typeof Phone }>('./index.ts');

afterEach(() => {
  system.os = 'android';
});

test('an iPhone links to a device again right after the last link', async () => {
  system.os = 'ios';
  for (let count = 0; count < 2; count += 1) {
    await expect(central.connect('hub', {})).resolves.toEqual({ id: 'hub' });
    await central.disconnect('hub');
  }
  expect(mockCuts.size).toBe(0);
});
