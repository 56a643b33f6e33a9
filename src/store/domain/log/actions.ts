import { toActionType } from '@/store/runtime/actionTypes';
import { toSaveAction } from '@/store/runtime/requestActions';

const { typePrefix } = toActionType('log', 'domain');

/** The part of a navigation state that is logged. */
export interface LoggedNavigation {
  state?: { routeName?: string };
}

/** The item that a card or a content link shows. */
export interface LoggedItem {
  id?: string;
  siteId?: string;
  type?: string;
  kind?: string;
  templateId?: string;
  tagId?: string;
  deviceId?: string;
  description?: string;
  contents?: {
    actionPage?: unknown;
    actionUrl?: string;
    actionUrlData?: { target?: string } | null;
  };
}

export interface ScreenChange {
  prevScreen: string | null;
  currentScreen: string | null;
  action?: { params?: { type?: string; item?: LoggedItem } };
}

export const logCurrentScreen = toSaveAction<ScreenChange>(`${typePrefix}LOG_CURRENT_SCREEN`);
export const logActionUrl = toSaveAction<{ navigation: LoggedNavigation; item: LoggedItem }>(
  `${typePrefix}LOG_ACTION_URL`,
);
