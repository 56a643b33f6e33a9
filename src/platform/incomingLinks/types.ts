/** Addresses of this app's own scheme that other apps open. */
export interface IncomingLinks {
  /** Returns a function that removes the listener. */
  addListener: (listener: (address: string) => void) => () => void;
}
