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
  /** The answers are given, and stay as they are. */
  isAnswered?: boolean;
  /** They are on their way, and still meanwhile. */
  isSending?: boolean;
  /** Shows them once more before they are sent. */
  isConfirmAnswer?: boolean;
  onChangeValue?: (change: AnswerChange) => void;
}

const { CHECKBOX, SHOW_ELEC_CONTRACT_ID } = CAMPAIGN_SURVEY_TYPE;

/** Nobody has to see the own contract number where it may be missing. It is sent all the same. */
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
  /** Counts what shows. */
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
