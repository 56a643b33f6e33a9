export interface WebSession {
  /** Pages in the app know nobody from here on. */
  end: () => Promise<void>;
}
