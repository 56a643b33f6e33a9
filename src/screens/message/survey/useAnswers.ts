import { useState } from 'react';
import { useStore } from 'react-redux';

import type { TimelineSurvey } from '@/api/timeline';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { FormAnswer } from '@/store/domain/uiScreen/surveyAnswers';
import { useAppDispatch } from '@/store/hooks';

import { isAnswered, toAnswers } from './answers';

const { saveSurveyAnswers } = domain.actions.uiScreen.surveyAnswers;
const { getSurveyAnswers } = domain.selectors.uiScreen.surveyAnswers;

/**
 * The answers in the form. The list unmounts cards far from the visible ones, so the store keeps
 * the unsent answers.
 */
export const useAnswers = (messageId: string, surveys: readonly TimelineSurvey[]) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const [answers, setAnswers] = useState(() => {
    const unsent = isAnswered(surveys) ? undefined : getSurveyAnswers(getState())[messageId];
    return unsent ?? toAnswers(surveys);
  });
  const change = (changed: number, value: FormAnswer['value']) => {
    const next = answers.map((answer, index) =>
      index === changed ? { ...answer, value } : answer,
    );
    setAnswers(next);
    dispatch(saveSurveyAnswers({ messageId, answers: next }));
  };
  // The server's answers come first, because another phone may have sent them.
  return { answers: isAnswered(surveys) ? toAnswers(surveys) : answers, change };
};
