import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { toMap } from '@/store/runtime/collections';

interface Content {
  contentId: string;
}

interface OrderState {
  contents: Record<string, Record<string, Content & { order: number }>>;
}

const initialState: OrderState = { contents: {} };

const slice = createSlice({
  name: 'energyservice.ui.order',
  initialState,
  reducers: {
    saveContentsOrder: (state, { payload }: PayloadAction<{ userId: string; data: Content[] }>) => {
      const ordered = payload.data.map((item, order) => ({ ...item, order }));
      state.contents[payload.userId] = toMap(ordered, 'contentId');
    },
  },
});

interface Root {
  energyservice: { ui: { order: OrderState }; user: { data: { userId?: string } } };
}

const none: OrderState['contents'][string] = {};

/** The order in which a member has arranged the cards. */
export const orderModule = {
  slice,
  selector: {
    contentsOrderByUserId: (state: Root) => state.energyservice.ui.order.contents,
    contentsOrder: (state: Root) =>
      state.energyservice.ui.order.contents[state.energyservice.user.data.userId ?? ''] ?? none,
  },
};
