export type OperatingSystem = 'android' | 'ios';

export interface System {
  os: OperatingSystem;
  /** The system's version as a text, such as "14" or "17.2". */
  version: string;
  /** The number that tells which permissions exist: the API level, or the main version on iOS. */
  apiLevel: number;
}
