/** The states of the phone's Bluetooth adapter. */
export const BleState = {
  Unknown: 'Unknown',
  Resetting: 'Resetting',
  Unsupported: 'Unsupported',
  Unauthorized: 'Unauthorized',
  PoweredOff: 'PoweredOff',
  PoweredOn: 'PoweredOn',
} as const;
export type AdapterState = (typeof BleState)[keyof typeof BleState];

/** A Bluetooth device in range. Every operation takes its `id`, which can differ between phones. */
export interface Peripheral {
  id: string;
  /** dBm. */
  rssi?: number;
  localName?: string;
  /** The name that the phone knows, perhaps from an earlier connection. */
  name?: string;
  /** Base64. */
  manufacturerData?: string;
  /** Bytes per message. Known after `discover`. */
  mtu?: number;
}

export interface Characteristic {
  /** Base64. */
  value: string;
}

/** Returns whether this is the wanted device. An error ends the scan. */
export type ScanListener = (
  error: Error | null,
  peripheral: Peripheral | null,
  // Listeners that only record devices return nothing.
) => boolean | void;

export interface ScanRequest {
  /** The services of the wanted devices. If empty, all devices are reported. */
  serviceUUIDs: readonly string[];
  options: { lowLatency?: boolean };
  listener: ScanListener;
}

export interface Subscription {
  remove: () => void;
}

/** The phone's Bluetooth, which finds devices and talks to them. Operations reject on failure. */
export interface Central {
  getState: () => Promise<AdapterState>;
  /** Asks the member to switch the adapter on. */
  enable: () => Promise<void>;
  /** Settles when the scan has started. Replaces a running scan. */
  startScan: (scan: ScanRequest) => Promise<void>;
  stopScan: () => Promise<void>;
  isConnected: (id: string) => Promise<boolean>;
  connect: (id: string, options: { requestMTU?: number; timeout?: number }) => Promise<Peripheral>;
  discover: (id: string) => Promise<Peripheral>;
  disconnect: (id: string) => Promise<Peripheral>;
  read: (id: string, service: string, characteristic: string) => Promise<Characteristic>;
  /** Resolves when the device has confirmed the value. */
  write: (
    id: string,
    service: string,
    characteristic: string,
    value: string,
  ) => Promise<Characteristic>;
  monitor: (
    id: string,
    service: string,
    characteristic: string,
    listener: (error: Error | null, characteristic: Characteristic | null) => void,
  ) => Subscription;
}
