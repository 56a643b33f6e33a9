import { selector as userSelectors } from '../../../core/user/module';
import type { CoreRoot } from '../../../core/state';

type Root = CoreRoot & {
  domain: {
    notification: {
      type: { timeline: { lastMessage: { byUserId: Record<string, { displayedAt?: number }> } } };
    };
  };
};

const MINUTE = 60;

/**
 * Since when messages count as new (Unix seconds): since the newest one that the member has, or for
 * the last minute.
 */
export const getLastDisplayedAt = (state: Root): number => {
  const { byUserId } = state.domain.notification.type.timeline.lastMessage;
  const { displayedAt } = byUserId[userSelectors.getUserId(state)] ?? {};
  return displayedAt || Math.floor(Date.now() / 1000) - MINUTE;
};
