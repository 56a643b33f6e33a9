import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers } from '@/store/runtime/asyncReducers';

import { DOMAIN_CONSTANT } from '../../constant';
import type { LoggedItem, LoggedNavigation } from '../../log/actions';
import { createCardSlice } from '../card/cardSlice';
import { idle, type AppServiceAsyncState } from '../asyncState';

export const weblinkCard = createCardSlice('weblink', DOMAIN_CONSTANT.APP_SERVICE.TYPE.WEBLINK.ID);

interface WeblinkState {
  weblinkFlow: AppServiceAsyncState;
  /** The card that was pressed last. */
  pressedCardId?: string;
}

interface WeblinkRequest {
  /** A name of the table of pages. Offers of partners bring theirs from the server. */
  weblinkId?: string;
  /** Where the press was, and on what. */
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
  /** The page of a card is on its way. */
  isOpening: ({ domain }: Root, cardId: string) => {
    const { weblinkFlow, pressedCardId } = domain.appService.weblink.weblink;
    return weblinkFlow.loading && pressedCardId === cardId;
  },
};
