import { combineReducers, createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface AgreementState {
  /** When the member agreed to the terms, in Unix seconds. */
  agreedTermsOfUse: number | null;
}

const initialState: AgreementState = { agreedTermsOfUse: null };

const slice = createSlice({
  name: 'domain.appService.user.agreedTermsOfUse',
  initialState,
  reducers: {
    saveAgreedTermsOfUse: (state, { payload }: PayloadAction<number | undefined>) => {
      if (payload) state.agreedTermsOfUse = payload;
    },
    AgreedTermsOfUse: () => initialState,
  },
});

export const userModule = {
  reducer: combineReducers({ agreedTermsOfUse: slice.reducer }),
  action: slice.actions,
  selector: {
    agreedTermsOfUse: (state: {
      domain: { appService: { user: { agreedTermsOfUse: AgreementState } } };
    }) => state.domain.appService.user.agreedTermsOfUse,
  },
};
