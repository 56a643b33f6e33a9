import Constants from 'expo-constants';

export interface IdentitySettings {
  /** Address of the user pool's JSON interface. */
  endpoint: string;
  /** Address of the identity pool, which hands out credentials for uploads. */
  poolEndpoint: string;
  region: string;
  identityPoolId: string;
  userPoolId: string;
  userPoolWebClientId: string;
}

export interface EnvironmentSettings {
  identity: IdentitySettings;
  /** Objects lie under endpoint/bucket/key. */
  storage: { endpoint: string; region: string; bucket: string };
  publicFilesUrl: string;
  termsUrl: string;
  dermsStorageUrl: string;
  orvelApiUrl: string;
  externalApiUrl: string;
  memberSite: { webUrl: string; docUrl: string };
}

/** What a development build shows beyond a release. A release's settings name none of these. */
export interface Switches {
  /**
   * Testers may come in: a gesture on the logo of the first screen shows the next two. Without this both
   * are off, whatever an earlier build has left on the phone.
   */
  forTesters: boolean;
  /** The first screen offers the environments and debug mode. */
  uiMode: boolean;
  /** Debug mode is on from the start. */
  uiDebug: boolean;
  /** Screens show examples in the place of the member's records. */
  isMockMode: boolean;
  /** Many requests are answered by examples and never leave the phone. */
  isModelMockMode: boolean;
  /** Searches for sensors offer each of their ends at a press. */
  isDevMode: boolean;
}

export interface Settings extends Partial<Switches> {
  appId: string;
  environments: Record<'dev' | 'test' | 'production', EnvironmentSettings>;
  serviceApi: { url: string; key: string };
  weather: { url: string; appId: string };
  airQuality: { url: string; token: string };
  remoteControl: IdentitySettings & { apiUrl: string };
  /** Where the member site leads after a sign-in. */
  signInRedirectUrl: string;
  identityPasswordPrefix: string;
  aliasMailDomain: string;
  supportSiteUrl: string;
  guidanceUrl: string;
  /**
   * Origins of the utility's own pages, and of those where sign-ins end. What a notification names
   * besides them opens in the phone's browser.
   */
  ownSites: string[];
  /** Pages of the utility's that need no sign-in. */
  webLinks: { faq: string; mimamoriDetail: string; mimamoriFaq: string; mimamoriTerms: string };
  /** Shows the price of a coin, whose id ends the address. */
  coinPriceSiteUrl: string;
  customerCentreTel: string;
  mailDomain: string;
  appStoreId: string;
  /** Tells the home's hubs the time. */
  ntpServer: string;
  /** Building whose residents can't change their address. */
  fixedAddressGroup: string;
  /** Milliseconds after which a request without an answer counts as a lost network. */
  requestTimeout: number;
}

/** What only the build of an app for phones needs: the app itself never reads it. */
export interface BuildSettings {
  /** Each Android app that is handed out has a higher one. */
  versionCode: number;
  /** The same for iPhones. */
  buildNumber: string;
  /** Path of the messaging service's file. Without it Android phones get no notifications. */
  messagingFile?: string;
}

declare global {
  var lumadexSettings: Settings | undefined;
}

/** A web page brings its settings in a file of its own; phones have them in their build. */
export const settings: Settings =
  globalThis.lumadexSettings ?? (Constants.expoConfig?.extra?.settings as Settings);
