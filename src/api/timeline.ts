import { ORVEL_API } from '@/config/envMap';
import type { Query } from '@/platform/rest';

import { toOptionalList, toOptionalRecord } from './responses';
import { apiWrapper } from './apiWrapper';
import { objectStorage } from './clients';
import { withLargeRequestBody } from './largeRequestBody';
import { path } from './path';

/** An answer to a question, with every choice that there was. */
export interface SurveyAnswer {
  type: 'text' | 'radio' | 'checkbox';
  value?: string;
  items?: { label?: string; checked?: boolean }[] | null;
}

export interface TimelineSurvey {
  question?: string;
  required?: boolean;
  images?: string[] | null;
  answer: SurveyAnswer;
}

/** What a message tells. Some parts come as JSON texts, and lists that it lacks may be null. */
export interface TimelineContent {
  siteId?: string;
  siteName?: string;
  message?: string;
  messageSub?: string;
  color?: string;
  templateId?: string;
  buttons?: string;
  graph?: string;
  table?: string;
  exchange?: string;
  links?: { url?: string; label?: string }[] | null;
  surveys?: TimelineSurvey[];
  topImages?: string[] | null;
  bottomImages?: string[] | null;
  hasError?: boolean;
}

/** A message to the member. Times are Unix seconds. */
export interface TimelineMessage {
  id: string;
  type: string;
  title?: string;
  displayedAt: number;
  /** Until when it gives points or takes answers. */
  expiredAt?: number;
  messageId?: string;
  groupId?: string;
  groupName?: string;
  senderName?: string;
  senderImage?: string;
  senderIcon?: string;
  rating?: number;
  point?: number;
  linkClicked?: number;
  content?: TimelineContent;
}

/** What the server says to the feedback of a member. */
export interface FeedbackResult {
  point?: { addPoint?: number };
  rating?: number;
  answers?: Partial<SurveyAnswer>[];
  hasError?: boolean;
  linkClicked?: number;
}

const api = withLargeRequestBody(apiWrapper, objectStorage);

export const timelineApi = {
  /** Newest first. A message that nobody can use is left out, and counts: the page was as full. */
  fetchTimelines: async (query: Query) => {
    const page = await api.get(ORVEL_API, '/timelines', { query });
    const messages = toOptionalList<TimelineMessage>(page, 'id', 'displayedAt');
    return { messages, count: Array.isArray(page) ? page.length : 0 };
  },
  /** What the response leaves out is as it was sent. */
  updateFeedback: async (timelineId: string, body: object) =>
    toOptionalRecord<FeedbackResult>(
      await api.post(ORVEL_API, path`/timelines/${timelineId}/feedback`, { body }),
      body,
    ),
};
