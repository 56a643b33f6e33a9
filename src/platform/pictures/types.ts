export interface Pictures {
  /** Removes what the phone keeps of all pictures that were shown, chosen or shared. */
  forget: () => Promise<void>;
}
