import { createSelector } from '@reduxjs/toolkit';

import { apiClients } from '@/api/apiClients';
import type { PaypayGift } from '@/api/point';
import { parseJsonToArray, parseJsonToObject } from '@/api/responses';
import type { SiteRecord } from '@/api/site';
import type { TimelineContent, TimelineMessage } from '@/api/timeline';
import { orExample } from '@/examples';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { dateTime } from '@/translations';
import type { ActionButtonRecord } from '@/view/components/uiComponents';

interface Moment {
  ts: number;
}

/** Points and periods on a time axis. `ts` is in Unix seconds. */
export interface MessageGraph {
  display?: boolean;
  type?: string;
  data?: {
    x?: Moment[];
    point?: Moment[] | null;
    bar?: { start: Moment; end: Moment }[] | null;
  };
}

export interface MessageTable {
  display?: boolean;
  type?: string;
  header?: { key: string; display?: string }[] | null;
  body?: Record<string, { value?: string; color?: string } | undefined>[] | null;
}

type Decoded = 'buttons' | 'graph' | 'table';

export interface MessageContent extends Omit<TimelineContent, Decoded> {
  buttons?: ActionButtonRecord[];
  graph?: MessageGraph;
  table?: MessageTable;
  /** The gift card of a message about points. */
  pointItem?: Partial<PaypayGift> & { type: string };
}

/** A message, prepared for its card. If it has no content or no time, only `type` is set. */
export interface MessageItem extends Partial<Omit<TimelineMessage, 'content' | 'senderImage'>> {
  type: string;
  content?: MessageContent;
  siteName?: string;
  siteImage?: { uri?: string };
  displayedAtHuman?: string;
  senderImage?: { uri?: string };
  groupImage?: string;
  titleIcon?: string;
  hasError?: boolean;
}

type SiteImages = Record<string, { uri?: string }>;

/** Removes a part in brackets at the end of a title. */
const toTitle = (title: unknown) =>
  typeof title === 'string' ? title.replace(/^(.+)\s\((.+)\)$/, '$1') : (title as undefined);

const toContent = (type: string, content: TimelineContent): MessageContent => ({
  ...content,
  buttons: parseJsonToArray(content.buttons),
  graph: parseJsonToObject(content.graph),
  table: parseJsonToObject(content.table),
  ...(type === DOMAIN_CONSTANT.TIMELINE.TYPE.POINT && {
    pointItem: { type: 'paypay', ...(parseJsonToObject(content.exchange).paypayGift as object) },
  }),
});

export const toMessageItem = (
  message: Partial<TimelineMessage> | undefined,
  siteImageMap: SiteImages,
  mainSite: Partial<SiteRecord>,
): MessageItem => {
  const { type = '', content, displayedAt, title, groupId, groupName } = message ?? {};
  if (!content || displayedAt === undefined) return { type };
  const { senderName, senderImage, senderIcon } = message ?? {};
  const group = groupId || mainSite.groupId;
  const groupImage = group ? apiClients.storage.toGroupImageUrl(group) : undefined;
  const uri = senderImage || senderIcon || groupImage;
  return {
    ...message,
    type,
    title: toTitle(title),
    siteName: content.siteName,
    siteImage: siteImageMap[content.siteId ?? ''],
    displayedAtHuman: dateTime.unix(displayedAt).format('LLLL'),
    content: toContent(type, content),
    senderName: senderName || groupName || groupId || mainSite.groupId || undefined,
    senderImage: uri ? { uri } : {},
    groupImage,
  };
};

/** Caches the item of each message, so that a rating of one message renders only its card. */
const toItems = createSelector(
  [core.selectors.site.getSiteImageMap, core.selectors.site.getMainSite],
  (siteImageMap, mainSite) => {
    const items = new WeakMap<TimelineMessage, MessageItem>();
    return (message: TimelineMessage) => {
      const known = items.get(message);
      if (known) return known;
      const item = toMessageItem(message, siteImageMap, mainSite);
      items.set(message, item);
      return item;
    };
  },
);

/** The member's messages, newest first. */
export const getMessageItems = createSelector(
  [
    orExample(
      domain.selectors.notification.type.timeline.getTimelineList,
      ({ mockTimelineMessages }) => mockTimelineMessages,
    ),
    toItems,
  ],
  (messages, toItem) => messages.map(toItem),
);
