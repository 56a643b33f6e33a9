import { createSelector } from '@reduxjs/toolkit';

import type { TimelineMessage } from '@/api/timeline';

import type { CoreRoot } from '../../../../core/state';
import { selector as userSelectors } from '../../../../core/user/module';
import type { TimelineState, TimelineStatus } from './state';
import { hasUnreadMessage } from './unread';

type Root = CoreRoot & { domain: { notification: { type: { timeline: TimelineState } } } };

// Constants, so that selectors return the same object each time.
const noGifts: NonNullable<TimelineStatus['paypayGift']> = [];
const noMessage: Partial<TimelineMessage> = {};

const timeline = (state: Root) => state.domain.notification.type.timeline;

const getByMessageId = (state: Root) => timeline(state).byMessageId;
const getNewPaypayGifts = (state: Root) =>
  timeline(state).status.byUserId[userSelectors.getUserId(state)]?.paypayGift ?? noGifts;
const getTimelineList = createSelector(getByMessageId, (byMessageId) =>
  Object.values(byMessageId).sort((one, other) => other.displayedAt - one.displayedAt),
);

export const timelineSelectors = {
  hasUnreadMessage,
  getNewPaypayGifts,
  hasNewPaypayGifts: (state: Root) => getNewPaypayGifts(state).length > 0,
  getLastMessage: (state: Root) =>
    timeline(state).lastMessage.byUserId[userSelectors.getUserId(state)] ?? noMessage,
  getLastSearch: (state: Root) => timeline(state).lastSearch,
  getPastSearch: (state: Root) => timeline(state).pastSearch,
  getByMessageId,
  /** Newest first. */
  getTimelineList,
  getLocalLastMessage: (state: Root) => getTimelineList(state)[0] ?? noMessage,
};
