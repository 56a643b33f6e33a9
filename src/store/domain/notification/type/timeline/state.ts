import type { TimelineMessage } from '@/api/timeline';

type ByUser<Item> = { byUserId: Record<string, Item> };

/** The part of the home's response about the member's messages. */
export interface TimelineStatus {
  unreadCount?: number;
  paypayGift?: { ticketedAt?: number; amount?: number }[];
}

/** Where the last search ended. Times are Unix seconds. */
export interface LastSearch {
  /** The time of the newest message that was found. */
  searchedAt: number | null;
  params: {
    start?: number | null;
    end?: number | null;
    limit?: number | null;
    offset?: number | null;
    feedback?: boolean;
  };
}

export interface PastSearch {
  searchedAt: number | null;
  hasMorePast: boolean;
  /** There are no older messages. */
  isLastSearch?: boolean;
  params: { end?: number | null; limit?: number | null; offset?: number | null };
}

export interface TimelineState {
  status: ByUser<TimelineStatus | undefined>;
  /** The newest message that the member has read. */
  lastMessage: ByUser<Partial<TimelineMessage>>;
  lastSearch: LastSearch;
  pastSearch: PastSearch;
  byMessageId: Record<string, TimelineMessage>;
}

export const initialTimelineState: TimelineState = {
  status: { byUserId: {} },
  lastMessage: { byUserId: {} },
  lastSearch: { searchedAt: null, params: { offset: null, limit: null, start: null, end: null } },
  pastSearch: {
    searchedAt: null,
    hasMorePast: false,
    params: { offset: null, limit: null, end: null },
  },
  byMessageId: {},
};
