import { StyleSheet, View } from 'react-native';

import { CAMPAIGN_SURVEY_TYPE } from '@/store/energyservice/constant';
import { t } from '@/translations';
import { H6 } from '@/view/components/energyservice/typography';
import { BORDER, MARGIN, PADDING, WIDTH } from '@/view/energyServiceSizes';
import { energyServiceTheme } from '@/view/energyServiceTheme';

import { ImageView } from '../blocks';
import type { AnswerChange, Question } from '../useCampaign';
import { CampaignAnswerInput } from './CampaignAnswerInput';

interface Props {
  surveys: readonly Question[];
  /** The answers have been sent, and can't be changed any more. */
  isAnswered?: boolean;
  /** The answers are being sent, and can't be changed meanwhile. */
  isSending?: boolean;
  /** Shows the answers again before they are sent. */
  isConfirmAnswer?: boolean;
  onChangeValue?: (change: AnswerChange) => void;
}

const { CHECKBOX, SHOW_ELEC_CONTRACT_ID } = CAMPAIGN_SURVEY_TYPE;

/** An optional contract number is sent without being shown. */
const isShown = ({ type, required }: Question) =>
  !(type === SHOW_ELEC_CONTRACT_ID && required === false);

export const SurveyList = ({ surveys, isAnswered = false, ...props }: Props) => (
  <View style={styles.list}>
    {surveys
      .map((item, index) => ({ item, index }))
      .filter(({ item }) => isShown(item))
      .map(({ item, index }, place) => (
        <CampaignSurveyItem
          key={index}
          {...props}
          item={item}
          index={index}
          number={place + 1}
          disabled={isAnswered}
        />
      ))}
  </View>
);

interface ItemProps extends Pick<Props, 'isSending' | 'isConfirmAnswer' | 'onChangeValue'> {
  item: Question;
  index: number;
  /** Counts only the visible questions, from 1. */
  number: number;
  disabled: boolean;
}

const CampaignSurveyItem = ({ item, number, isConfirmAnswer = false, ...input }: ItemProps) => (
  <View style={[styles.box, !isConfirmAnswer && styles.onPage]}>
    <H6 bold>
      {`${t('Camapain question')}${number}`}
      {item.required ? <H6 bold color={colors.requiredText}>{` ${t('(Required)')}`}</H6> : null}
    </H6>
    <H6 bold>
      {item.question}
      {item.type === CHECKBOX ? t('(Multiple selections are possible)') : ''}
    </H6>
    {isConfirmAnswer ? null : <ImageView images={item.images} width={PICTURE} />}
    <CampaignAnswerInput {...input} item={item} isConfirmAnswer={isConfirmAnswer} />
  </View>
);

const { colors } = energyServiceTheme;
const PICTURE = WIDTH.NOTICE.IMAGE - 2 * (MARGIN.HORIZONTAL.LG + BORDER.WIDTH.MD);

const styles = StyleSheet.create({
  list: { gap: MARGIN.VERTICAL.LG, paddingVertical: PADDING.VERTICAL.MD },
  box: {
    padding: PADDING.HORIZONTAL.LG,
    gap: PADDING.VERTICAL.SM,
    backgroundColor: colors.background,
    borderColor: colors.border,
    borderWidth: BORDER.WIDTH.MD,
    borderRadius: BORDER.RADIUS.MD,
  },
  onPage: { marginHorizontal: MARGIN.HORIZONTAL.LG },
});
