/** An operation that goes wrong until the device is changed again. */
export interface Fault {
  on: 'link' | 'read' | 'write';
  /** Only at this characteristic. */
  at?: string;
  /** The link is gone too. */
  link?: 'lost';
}

/** What tests can change of any device while it stands there. */
export interface Surroundings {
  /** dBm. */
  rssi?: number;
  firmware?: string;
  fault?: Fault | Fault[];
}

export type Bytes = number[];

/** One device as its maker built it: what it calls out, and what it answers. */
export interface SimulatedDevice {
  getLocalName: () => string;
  getManufacturerData?: () => Bytes;
  /** Bytes per message. */
  mtu?: number;
  /** UUIDs as the profiles write them. Throwing refuses. */
  read: Record<string, () => Bytes>;
  write?: Record<string, (value: Bytes) => void | Promise<void>>;
  /** Tells its readings by itself, and hands back the way to end it. */
  notify?: Record<string, (tell: (value: Bytes) => void) => () => void>;
  /** The reset button. */
  press?: () => void;
}

/** Sees its settings as they are at each moment: tests change them in between. */
export type DeviceKind<Own extends object = object> = (
  macAddress: string,
  settings: Own & Surroundings,
) => SimulatedDevice;

export const textOf = (bytes: Bytes) => new TextDecoder().decode(Uint8Array.from(bytes));
export const bytesOf = (text: string): Bytes => [...new TextEncoder().encode(text)];
