/** What the app may know about the phone it runs on. */
export interface Device {
  /** The same for every run on this phone. Known after `prepare`. */
  uniqueId: string;
  brand: string;
  model: string;
  /** The version that members see, and the build's number. */
  version: string;
  buildNumber: string;
  loadUniqueId: () => Promise<void>;
}
