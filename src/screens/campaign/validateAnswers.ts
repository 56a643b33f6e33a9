import type { CampaignApply, CampaignSurvey } from '@/api/energyservice/campaign';
import { CAMPAIGN_SURVEY_TYPE } from '@/store/energyservice/constant';

export type Answer = CampaignApply['surveys'][number]['answer'];

export const ERROR_TYPE = { REQUIRED: 'required' } as const;

const { RADIO, CHECKBOX, TEXT, SHOW_ELEC_CONTRACT_ID } = CAMPAIGN_SURVEY_TYPE;

const isAnswered = ({ type, items = [] }: CampaignSurvey, answer: Answer): boolean => {
  switch (type) {
    case RADIO:
    case CHECKBOX:
      return items.some((item, index) => Array.isArray(answer) && answer[index] === item);
    case TEXT:
    case SHOW_ELEC_CONTRACT_ID:
      return !!answer;
    // A question that this app can't ask has no answer.
    default:
      return false;
  }
};

/** Returns the numbers, from 1, of the required questions without an answer. */
export const validateAnswers = (
  questions: readonly CampaignSurvey[],
  answers: CampaignApply['surveys'],
) =>
  questions.flatMap((question, index) =>
    question.required === true && !isAnswered(question, answers[index]?.answer)
      ? [{ no: index + 1, error: ERROR_TYPE.REQUIRED }]
      : [],
  );
