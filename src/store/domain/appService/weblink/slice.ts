import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers } from '@/store/runtime/asyncReducers';

import { DOMAIN_CONSTANT } from '../../constant';
import type { LoggedItem, LoggedNavigation } from '../../log/actions';
import { idle, type AppServiceAsyncState } from '../asyncState';
import { createCardSlice } from '../card/cardSlice';

export const weblinkCard = createCardSlice('weblink', DOMAIN_CONSTANT.APP_SERVICE.TYPE.WEBLINK.ID);

interface WeblinkState {
  weblinkFlow: AppServiceAsyncState;
  /** The card that was pressed last. */
  pressedCardId?: string;
}

interface WeblinkRequest {
  /** A key of `WEBLINK_ID_MAP`. For partners' offers, the key comes from the server. */
  weblinkId?: string;
  /** The pressed item and its screen, for the log. */
  navigation?: LoggedNavigation;
  item?: LoggedItem;
}

const initialState: WeblinkState = { weblinkFlow: idle };

export const weblinkSlice = createSlice({
  name: 'domain.appService.weblink',
  initialState,
  reducers: {
    ...createAsyncReducers<'weblinkFlow', WeblinkRequest, void, WeblinkState>({
      name: 'weblinkFlow',
      state: idle,
      reducer: (state, { payload }) => void (state.pressedCardId = payload.item?.id),
    }),
  },
});

interface Root {
  domain: { appService: { weblink: { weblink: WeblinkState } } };
}

export const weblinkSelectors = {
  /** Whether the page of a card is being opened. */
  isOpening: ({ domain }: Root, cardId: string) => {
    const { weblinkFlow, pressedCardId } = domain.appService.weblink.weblink;
    return weblinkFlow.loading && pressedCardId === cardId;
  },
};
