import type { SiteRecord } from '@/api/site';

/** An item with the id of its home. */
export interface OfSite<Item> {
  parentId: string;
  item: Item;
}

/** A picture of a home, as it was last loaded or uploaded. Times are Unix seconds. */
export interface WelcomeImage {
  lastCheckedAt?: number;
  uri?: string;
  updatedAt?: number | null;
}

export interface SiteImage {
  id: string;
  welcome: WelcomeImage;
}

export interface SiteState {
  selectedSiteId: string | null;
  bySiteId: Record<string, SiteRecord>;
  imageBySiteId: Record<string, SiteImage>;
}

export const initialSiteState: SiteState = {
  selectedSiteId: null,
  bySiteId: {},
  imageBySiteId: {},
};
