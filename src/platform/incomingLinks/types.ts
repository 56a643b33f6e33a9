/** Addresses of this app's own scheme that other apps open. */
export interface IncomingLinks {
  /** Gives the function that ends the listening. */
  addListener: (listener: (address: string) => void) => () => void;
}
