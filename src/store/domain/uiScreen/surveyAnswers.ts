import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { SurveyAnswer } from '@/api/timeline';

/** An answer in the form: a text, the index of one option, or the indexes of several. */
export interface FormAnswer {
  type: SurveyAnswer['type'];
  value: string | number | number[];
}

type SurveyAnswers = Record<string, FormAnswer[] | undefined>;

const slice = createSlice({
  name: 'domain.uiScreen.surveyAnswers',
  initialState: {} as SurveyAnswers,
  reducers: {
    saveSurveyAnswers: (
      answers,
      { payload }: PayloadAction<{ messageId: string; answers: FormAnswer[] }>,
    ) => {
      answers[payload.messageId] = payload.answers;
    },
  },
});

/** The member's survey answers that haven't been sent yet, by message. */
export const surveyAnswersModule = {
  slice,
  selector: {
    getSurveyAnswers: ({ domain }: { domain: { uiScreen: { surveyAnswers: SurveyAnswers } } }) =>
      domain.uiScreen.surveyAnswers,
  },
};
