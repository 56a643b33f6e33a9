import { ORVEL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { toList, toRecord } from './answers';
import { apiWrapper } from './apiWrapper';
import { objectStorage } from './clients';
import { withLargeRequestBody } from './largeRequestBody';
import { path } from './path';

export interface TimelineMessage {
  id: string;
  type: string;
  /** Unix seconds. */
  ts: number;
  [field: string]: unknown;
}

/** What the server says to an answer of a member. */
export interface FeedbackResult {
  point?: { addPoint?: number };
  rating?: unknown;
  answers?: unknown;
  hasError?: boolean;
  linkClicked?: boolean;
}

const api = withLargeRequestBody(apiWrapper, objectStorage);

export const timelineApi = {
  /** Newest first. */
  fetchTimelines: async (query: Query) =>
    toList<TimelineMessage>(await api.get(ORVEL_API, '/timelines', { query }), 'id'),
  updateFeedback: async (timelineId: string, body: object) =>
    toRecord<FeedbackResult>(
      await api.post(ORVEL_API, path`/timelines/${timelineId}/feedback`, { body }),
    ),
};
