import { system } from '../system';
import type { central as Phone } from '.';

const mockCuts = new Set<(cut: { peripheral: string }) => void>();
let mockRefuse: ((reason: string) => void) | undefined;
let mockState = 'on';
const mockReports = new Set<(update: { state: string }) => void>();

/** An iPhone: it says that a link has ended before it has, and then ends a new one along with it. */
jest.mock('react-native-ble-manager', () => ({
  __esModule: true,
  BleScanMode: {},
  BleState: { On: 'on', Unknown: 'unknown' },
  default: {
    start: async () => {},
    checkState: async () => mockState,
    onDidUpdateState: (listener: (update: { state: string }) => void) => {
      mockReports.add(listener);
      listener({ state: mockState });
      return { remove: () => mockReports.delete(listener) };
    },
    onDiscoverPeripheral: () => ({ remove: () => {} }),
    stopScan: async () => {},
    // Android gives no answer while Bluetooth is off.
    scan: () => new Promise<void>((resolve) => mockState === 'on' && resolve()),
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

test('a scan tells when Bluetooth goes off, and none begins without it', async () => {
  const scan = { serviceUUIDs: [], options: {}, listener: jest.fn() };
  await central.startScan(scan);
  expect(scan.listener).not.toHaveBeenCalled();
  mockState = 'off';
  for (const report of mockReports) report({ state: mockState });
  expect(scan.listener).toHaveBeenCalledWith(expect.any(Error), null);
  await expect(central.startScan(scan)).rejects.toThrow('off');
});
