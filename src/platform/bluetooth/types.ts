/** How the phone's Bluetooth adapter stands. */
export const BleState = {
  Unknown: 'Unknown',
  Resetting: 'Resetting',
  Unsupported: 'Unsupported',
  Unauthorized: 'Unauthorized',
  PoweredOff: 'PoweredOff',
  PoweredOn: 'PoweredOn',
} as const;
export type AdapterState = (typeof BleState)[keyof typeof BleState];

/** A device in the neighbourhood. Every operation takes its `id`, which each phone chooses anew. */
export interface Peripheral {
  id: string;
  /** dBm. */
  rssi?: number;
  localName?: string;
  /** What the phone calls it, perhaps from an earlier visit. */
  name?: string;
  /** Base64. */
  manufacturerData?: string;
  /** Known once its services are. */
  mtu?: number;
}

export interface Characteristic {
  /** Base64. */
  value: string;
}

/** Answers whether this is what it looks for. An error ends the scan. */
export type ScanListener = (
  error: Error | null,
  peripheral: Peripheral | null,
  // A listener that only takes notes answers nothing.
) => boolean | void;

export interface ScanRequest {
  /** None: every device is told. */
  serviceUUIDs: readonly string[];
  options: { lowLatency?: boolean };
  listener: ScanListener;
}

export interface Subscription {
  remove: () => void;
}

/** The phone as the one that looks for devices and talks to them. What fails rejects. */
export interface Central {
  getState: () => Promise<AdapterState>;
  /** Asks the member to switch the adapter on. */
  enable: () => Promise<void>;
  /** Settles when the scan runs. A new one takes the place of the one that runs. */
  startScan: (scan: ScanRequest) => Promise<void>;
  stopScan: () => Promise<void>;
  isConnected: (id: string) => Promise<boolean>;
  connect: (id: string, options: { requestMTU?: number; timeout?: number }) => Promise<Peripheral>;
  discover: (id: string) => Promise<Peripheral>;
  disconnect: (id: string) => Promise<Peripheral>;
  read: (id: string, service: string, characteristic: string) => Promise<Characteristic>;
  /** The device confirms it. */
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
