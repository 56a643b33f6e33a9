export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppStateFacility {
  getCurrent: () => AppStateName;
  /** Returns a function that removes the listener. */
  addListener: (listener: (state: AppStateName) => void) => () => void;
}
