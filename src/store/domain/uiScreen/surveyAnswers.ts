import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { SurveyAnswer } from '@/api/timeline';

/** An answer in the form: a text, the place of the one choice, or the places of several. */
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

/** What the member has answered to surveys and not sent yet, by message. */
export const surveyAnswersModule = {
  slice,
  selector: {
    getSurveyAnswers: ({ domain }: { domain: { uiScreen: { surveyAnswers: SurveyAnswers } } }) =>
      domain.uiScreen.surveyAnswers,
  },
};
