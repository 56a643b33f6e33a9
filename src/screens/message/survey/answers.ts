import type { SurveyAnswer, TimelineSurvey } from '@/api/timeline';
import type { FormAnswer } from '@/store/domain/uiScreen/surveyAnswers';
import { dateTime, t } from '@/translations';

export const TEXT_MAX_LENGTH = 1000;
export const ERROR_TYPE = { REQUIRED: 'required', MAX_LENGTH: 'max_length' } as const;

interface AnswerError {
  /** The question's number, counted from 1. */
  no: number;
  survey: Partial<TimelineSurvey>;
  answer: Partial<FormAnswer>;
  errorType: (typeof ERROR_TYPE)[keyof typeof ERROR_TYPE];
}

/** The choices of a question, with their index as `value`. */
export const toItems = ({ items }: Pick<SurveyAnswer, 'items'>) =>
  (items ?? []).map((item, index) => ({ ...item, value: index }));

/** Converts the server's answers to those of the form. */
export const toAnswers = (surveys: readonly TimelineSurvey[]): FormAnswer[] =>
  surveys.map(({ answer }) => ({ type: answer.type, value: toValue(answer) }));

const toValue = (answer: SurveyAnswer): FormAnswer['value'] => {
  if (answer.type === 'text') return answer.value || '';
  const chosen = toItems(answer)
    .filter(({ checked }) => checked === true)
    .map(({ value }) => value);
  return answer.type === 'radio' ? (chosen[0] ?? '') : chosen;
};

/** Converts the form's answers to those of the server, where every choice has its `checked`. */
export const toFeedbackAnswers = (
  surveys: readonly TimelineSurvey[],
  answers: readonly FormAnswer[],
): Partial<SurveyAnswer>[] =>
  surveys.map(({ answer: { type, items } }, index) => {
    const value = answers[index]?.value ?? '';
    if (type === 'text') return { type, value: String(value) };
    const chosen = [value].flat();
    return {
      type,
      items: toItems({ items }).map((item) => ({ checked: chosen.includes(item.value) })),
    };
  });

/** An error for each question whose required answer is missing, or whose text is too long. */
export const validateAnsewerList = (
  surveys: readonly TimelineSurvey[],
  answers: readonly FormAnswer[],
): AnswerError[] =>
  surveys.flatMap((survey, index) => {
    const answer: Partial<FormAnswer> = answers[index] ?? {};
    const errorType = findError(survey, answer);
    return errorType ? [{ no: index + 1, survey, answer, errorType }] : [];
  });

const findError = ({ required }: TimelineSurvey, { type, value = '' }: Partial<FormAnswer>) => {
  // A number is the index of a choice, and never empty.
  const isEmpty = typeof value !== 'number' && value.length === 0;
  if (required === true && isEmpty) return ERROR_TYPE.REQUIRED;
  const isLong = type === 'text' && String(value).length > TEXT_MAX_LENGTH;
  return isLong ? ERROR_TYPE.MAX_LENGTH : undefined;
};

export const toErrorText = (errors: readonly Pick<AnswerError, 'no' | 'errorType'>[]) =>
  errors
    .map(({ no, errorType }) =>
      errorType === ERROR_TYPE.REQUIRED
        ? t('Please fill in the required index fields', { no })
        : t('Please enter your answer within 1000 characters', { no }),
    )
    .join('\n');

/** After an answer, every choice from the server has `checked`, also those that weren't chosen. */
export const isAnswered = (surveys: readonly TimelineSurvey[]) =>
  surveys.some(({ answer: { type, value, items } }) =>
    type === 'text' ? !!value : !!items?.some((item) => 'checked' in item),
  );

/** `expiredAt` in Unix seconds. */
export const isExpired = (expiredAt?: number) =>
  !!expiredAt && dateTime.unix(expiredAt).isBefore(dateTime());

export const toButtonLabel = (state: { isAnswered: boolean; isExpired: boolean }) => {
  if (state.isAnswered) return t('Answered');
  return state.isExpired ? t('Expired') : t('To answer');
};
