import { isOwnPage } from '@/platform/linking/guard';
import { NavigationService } from '@/platform/navigation';
import { keepValidParams } from '@/platform/navigation/keepValidParams';
import type { RouteName } from '@/platform/navigation/routes';

import { CONTENT, type ContentAction } from '../../../contentAction';
import type { PushPayload } from './actions';

export const MESSAGES = 'Message';

const DEBUG = 'DebugStack';

/**
 * What a tapped notification opens; the messages, when it names nothing else. Any app of the phone
 * can start this one with such a tap, so a page that isn't the utility's own opens in the browser,
 * which shows whose it is.
 */
export const toAction = (payload: PushPayload): ContentAction => {
  const action = keepValidParams(payload) as ContentAction;
  const { actionUrl, actionDisplayId = '', actionDisplayData } = action;
  const pages = actionUrl ? [actionUrl] : findPages(actionDisplayData);
  const strange = pages.find((page) => !isOwnPage(page));
  if (strange) {
    return { actionUrl: strange, actionUrlData: { target: CONTENT.WEB.TARGET.BROWSER } };
  }
  return { ...action, actionDisplayId: mayOpen(actionDisplayId) ? actionDisplayId : MESSAGES };
};

/**
 * A notification opens screens of the signed-in member, and none that are for developers. A route
 * that holds theirs could lead on to them.
 */
const mayOpen = (route: string) =>
  NavigationService.isBelow(route, 'App') &&
  route !== DEBUG &&
  !NavigationService.isBelow(route, DEBUG) &&
  !NavigationService.isBelow(DEBUG, route as RouteName);

/** The pages that a screen would show or lead to, however deep they stand in its parameters. */
const findPages = (data: unknown, isPage = false): string[] => {
  if (typeof data !== 'object' || !data) return [];
  const { uri } = data as { uri?: unknown };
  const inside = Object.entries(data).flatMap(([name, value]) =>
    findPages(value, name === 'source' || name === 'files' || (isPage && Array.isArray(data))),
  );
  return isPage && typeof uri === 'string' ? [uri, ...inside] : inside;
};
