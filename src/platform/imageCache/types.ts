export interface ImageCache {
  /** Removes what the phone keeps of all pictures that were shown, chosen or shared. */
  clear: () => Promise<void>;
}
