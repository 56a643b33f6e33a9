/** The phone's back key. */
export interface BackKey {
  /**
   * The newest listener is asked first; one that answers true has dealt with the press. Gives the
   * function that ends the listening.
   */
  addListener: (listener: () => boolean) => () => void;
}
