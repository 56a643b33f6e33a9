/** What helps to understand a phone that makes trouble. */
export interface DeviceDetails {
  appName: string;
  /** The id under which the app is installed. */
  bundleId: string;
  /** The maker's name for exactly this model. */
  modelId: string;
  type: string;
  /** As its owner calls it. */
  name?: string;
  fontScale?: number;
}
