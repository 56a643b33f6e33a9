/** What the app may know about the phone it runs on. */
export interface Device {
  /** The same in every run on this phone. Empty until `loadUniqueId` has been called. */
  uniqueId: string;
  brand: string;
  model: string;
  /** The version that members see, without the build number. */
  version: string;
  buildNumber: string;
  loadUniqueId: () => Promise<void>;
}
