import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { H6 } from '@/view/components/energyservice/typography';
import { Dialog } from '@/view/components/energyServiceComponents';
import { hd } from '@/view/sizes';

import { SurveyList } from './survey/SurveyList';
import type { Question } from './useCampaign';

interface Props {
  title?: string;
  questions: readonly Question[];
  buttonName: string;
  isConfirmAnswer: boolean;
  onConfirmBackPress: () => void;
  onConfirmAnswerPress: () => void;
}

/** Shows the member's answers again before they are sent. */
export const AnswerConfirmDialog = ({
  title,
  questions,
  buttonName,
  isConfirmAnswer,
  onConfirmBackPress,
  onConfirmAnswerPress,
}: Props) => (
  <Dialog
    visible={isConfirmAnswer}
    showAllowedScreens={['Campaign_Detail']}
    title={title}
    titleTextStyle={styles.title}
    content={
      <View>
        <H6 center>{t('Confirm your answer and press button', { buttonName })}</H6>
        <SurveyList surveys={questions} isConfirmAnswer />
      </View>
    }
    buttonsHorizontal
    buttons={[
      { label: t('Back'), reverseStyle: true, onPress: onConfirmBackPress },
      { label: buttonName, onPress: onConfirmAnswerPress },
    ]}
  />
);

const styles = StyleSheet.create({ title: { fontSize: hd(20), lineHeight: hd(30) } });
