import { CAMPAIGN_SURVEY_TYPE } from '@/store/energyservice/constant';
import { t } from '@/translations';
import { Body1, Body2 } from '@/view/components/energyservice/typography';
import { CheckboxList, RadioList, TextInput } from '@/view/components/energyServiceComponents';
import { palette } from '@/view/palette';

import type { AnswerChange, Question } from '../useCampaign';

const MAX_LENGTH = 50;

interface Props {
  item: Question;
  /** The question's index among all questions, including hidden ones. */
  index: number;
  disabled: boolean;
  isSending?: boolean;
  isConfirmAnswer: boolean;
  onChangeValue?: (change: AnswerChange) => void;
}

const { RADIO, CHECKBOX, TEXT, SHOW_ELEC_CONTRACT_ID } = CAMPAIGN_SURVEY_TYPE;

/** The input for a question, by its type. Renders nothing for unknown types. */
export const CampaignAnswerInput = ({
  item: { type, question, items = [], answer, hint },
  index,
  disabled,
  isSending = false,
  isConfirmAnswer,
  onChangeValue,
}: Props) => {
  const text = typeof answer === 'string' ? answer : '';
  const isLocked = disabled || isConfirmAnswer;
  const report = (value: Question['answer']) => onChangeValue?.({ index, value });
  const choice = {
    items,
    value: Array.isArray(answer) ? answer : [],
    disabled: isLocked || isSending,
    onChangeValue: report,
  };
  switch (type) {
    case RADIO:
      return <RadioList {...choice} />;
    case CHECKBOX:
      return <CheckboxList {...choice} />;
    case TEXT:
      return isLocked ? (
        <Body1>{text || '－'}</Body1>
      ) : (
        <TextInput
          multiline
          disabled={isSending}
          maxLength={MAX_LENGTH}
          accessibilityLabel={question}
          placeholder={t('Please enter your answer (up to length characters)', {
            length: MAX_LENGTH,
          })}
          placeholderTextColor={palette.grey550}
          useCustomPlaceHolder={false}
          textComponent={Body2}
          value={text}
          onChangeText={report}
        />
      );
    case SHOW_ELEC_CONTRACT_ID:
      return (
        <>
          {hint ? <Body1>{hint}</Body1> : <Body1 bold>{answer}</Body1>}
          {isConfirmAnswer ? null : <Body2>{t('ElecContractId description')}</Body2>}
        </>
      );
    default:
      return null;
  }
};
