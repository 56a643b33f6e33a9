/** Details that help to explain problems of a phone. */
export interface DeviceDetails {
  appName: string;
  /** The id under which the app is installed. */
  bundleId: string;
  /** The maker's name for exactly this model. */
  modelId: string;
  type: string;
  /** The name that the owner has given the phone. */
  name?: string;
  fontScale?: number;
}
