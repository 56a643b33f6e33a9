export interface WebSession {
  /** Signs the member out of all web pages in the app. */
  end: () => Promise<void>;
}
