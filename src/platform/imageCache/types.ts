export interface ImageCache {
  /** Deletes the phone's copies of all pictures that were shown, chosen or shared. */
  clear: () => Promise<void>;
}
