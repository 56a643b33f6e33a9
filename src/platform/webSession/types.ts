export interface WebSession {
  /** Signs the member out of all web pages in the app, and deletes the cookies of all requests. */
  end: () => Promise<void>;
}
