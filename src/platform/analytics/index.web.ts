import { levers } from '../levers.web';
import type { Analytics, AnalyticsParams } from './types';

/** The events that were logged on this page, for development and tests. */
export const recorded: { name: string; params?: AnalyticsParams }[] = [];

export const analytics = {
  logEvent: (name, params) => void recorded.push({ name, params }),
  logScreenView: (params) => void recorded.push({ name: 'screen_view', params }),
  setUserId: (userId) =>
    void recorded.push({ name: 'user_id', params: { userId: userId ?? undefined } }),
  setUserProperties: (params) => void recorded.push({ name: 'user_properties', params }),
} satisfies Analytics;

export type AnalyticsLevers = { recorded: typeof recorded };

levers.analytics = { recorded };
