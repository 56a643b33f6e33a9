export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppStateFacility {
  getCurrent: () => AppStateName;
  /** Gives the function that ends the listening. */
  addListener: (listener: (state: AppStateName) => void) => () => void;
}
