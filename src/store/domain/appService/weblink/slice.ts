import { createSlice } from '@reduxjs/toolkit';

import { createAsyncReducers } from '@/store/runtime/asyncReducers';

import { DOMAIN_CONSTANT } from '../../constant';
import type { LoggedItem, LoggedNavigation } from '../../log/actions';
import { createCardSlice } from '../card/cardSlice';
import { idle, type AppServiceAsyncState } from '../asyncState';

export const weblinkCard = createCardSlice('weblink', DOMAIN_CONSTANT.APP_SERVICE.TYPE.WEBLINK.ID);

interface WeblinkState {
  weblinkFlow: AppServiceAsyncState;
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
    ...createAsyncReducers<'weblinkFlow', WeblinkRequest>({ name: 'weblinkFlow', state: idle }),
  },
});
