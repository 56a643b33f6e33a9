import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** How it stands with the demands that the member has wanted to join, by their ids. */
type JoinsState = Record<string, 'running' | 'unanswered'>;

const initialState: JoinsState = {};

export const joinsSlice = createSlice({
  name: 'energyservice.ui.joins',
  initialState,
  reducers: {
    begin: (joins, { payload: id }: PayloadAction<string>) => {
      joins[id] = 'running';
    },
    /** The cloud may have heard of it or not. A later list tells. */
    loseAnswer: (joins, { payload: id }: PayloadAction<string>) => {
      joins[id] = 'unanswered';
    },
    findAnswer: (joins, { payload: id }: PayloadAction<string>) => {
      delete joins[id];
    },
  },
});

interface Root {
  energyservice: { ui: { joins: JoinsState } };
}

export const joinsSelectors = {
  joins: ({ energyservice }: Root) => energyservice.ui.joins,
  isJoining: ({ energyservice }: Root, drDemandId: string) =>
    energyservice.ui.joins[drDemandId] === 'running',
};

export const joinsModule = { slice: joinsSlice, selector: joinsSelectors };
