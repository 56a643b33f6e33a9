/** A card of the home tab. Its type decides how it is rendered, and which other fields it has. */
export interface HomeCard {
  /** Null for a type that this app doesn't know yet. */
  type: string | null;
  id: string;
  siteId?: string;
  /** False hides the card. */
  visibleCard?: boolean;
  [field: string]: unknown;
}
