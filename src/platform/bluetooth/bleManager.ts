import { system } from '../system';
import { now, sleep, toLocalName } from './bleUtils';
import { central as phoneCentral } from './index';
import {
  BleState,
  type AdapterState,
  type Central,
  type Peripheral,
  type ScanListener,
} from './types';

/** Long enough for a whole setting in one message. */
const MTU = 500;
const CONNECT_TIMEOUT = 60_000;

export interface ScanOptions {
  /** None: every device is told. */
  serviceUUIDs?: readonly string[];
  /** Without them the scan runs until it is stopped. */
  seconds?: number;
  /** Answers whether this is what the caller looks for. */
  scanListener: ScanListener;
  /** The scan has ended by itself, at a find or at its time. */
  stopCallback?: () => void;
  scanningOptions?: { lowLatency?: boolean };
  /** The first find ends the scan. */
  isFindOne?: boolean;
}

export interface ConnectionResult {
  connectedDevice: Peripheral;
  discoveredDevice: Peripheral;
}

/**
 * One scan at a time, and links that give up, unless they may take for ever. Some devices are looked
 * for by a manager of their own.
 */
export const createBleManager = (
  central: Central,
  { connectTimeout }: { connectTimeout?: number } = { connectTimeout: CONNECT_TIMEOUT },
) => {
  let timer: ReturnType<typeof sleep> | undefined;
  /** The scan that is wanted now: one that was replaced or stopped has nothing more to say. */
  let wanted: object | undefined;

  const stopScan = async (callback?: () => void) => {
    wanted = undefined;
    timer?.cancel();
    await central.stopScan().catch(() => {});
    callback?.();
  };

  return {
    checkState: (): Promise<AdapterState> => central.getState().catch(() => BleState.Unknown),
    enable: () => central.enable().catch(() => {}),
    /** Settles when the scan has started, and one with a time when that is over. */
    startScan: async ({
      serviceUUIDs = [],
      seconds,
      scanListener,
      stopCallback,
      scanningOptions,
      isFindOne = false,
    }: ScanOptions) => {
      timer?.cancel();
      const scan = {};
      wanted = scan;
      const begin = async () => {
        await central.startScan({
          serviceUUIDs,
          options: { lowLatency: true, ...scanningOptions },
          listener: (error, peripheral) => {
            if (scan !== wanted) return;
            const isFound = scanListener(error, peripheral) && isFindOne;
            if (isFound || error) void stopScan(stopCallback);
          },
        });
        // Whoever has left before the phone began leaves no scan running.
        if (!wanted) await central.stopScan().catch(() => {});
      };
      if (!seconds) return begin();
      // It runs from now on: a phone that never answers must not hold the member.
      const { promise: end } = (timer = sleep(seconds * 1000));
      await Promise.race([begin().then(() => end), end]);
      if (scan === wanted) await stopScan(stopCallback);
    },
    stopScan,
    isConnected: (id: string) => central.isConnected(id),
    connect: async (id?: string): Promise<ConnectionResult | false | undefined> => {
      if (!id) return false;
      try {
        const connectedDevice = await central.connect(id, {
          ...(system.os === 'android' && { requestMTU: MTU }),
          timeout: connectTimeout,
        });
        return { connectedDevice, discoveredDevice: await central.discover(id) };
      } catch {
        return undefined;
      }
    },
    disconnect: async (id?: string) => (id ? central.disconnect(id) : false),
    read: (...place: Parameters<Central['read']>) => central.read(...place),
    write: (...place: Parameters<Central['write']>) => central.write(...place),
    monitor: (...place: Parameters<Central['monitor']>) => central.monitor(...place),
    now,
    toLocalName,
  };
};

export type BleManager = ReturnType<typeof createBleManager>;

/** The one that the whole app uses. */
export const bleManager = createBleManager(phoneCentral);
