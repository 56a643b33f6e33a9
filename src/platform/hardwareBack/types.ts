/** The phone's back key. */
export interface BackKey {
  /**
   * Calls the listeners from the newest to the oldest, until one returns true because it has
   * handled the press. Returns a function that removes the listener.
   */
  addListener: (listener: () => boolean) => () => void;
}
