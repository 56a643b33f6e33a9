/** A card of the home tab. Its type decides how it is drawn, and its other fields belong to that. */
export interface HomeCard {
  /** Nothing for what this app doesn't know yet. */
  type: string | null;
  id: string;
  siteId?: string;
  /** False keeps the card off the tab. */
  visibleCard?: boolean;
  [field: string]: unknown;
}
