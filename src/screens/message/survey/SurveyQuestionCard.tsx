import { StyleSheet, View } from 'react-native';

import type { TimelineSurvey } from '@/api/timeline';
import type { FormAnswer } from '@/store/domain/uiScreen/surveyAnswers';
import { t } from '@/translations';
import { useThemedColor } from '@/view/components/charts';
import { CheckboxList, RadioList } from '@/view/components/formComponents';
import { Card, Input, Paragraph } from '@/view/components/uiComponents';
import { margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { MessageImages } from '../parts/MessageImages';
import { toItems } from './answers';

interface Props {
  index: number;
  survey: TimelineSurvey;
  value: FormAnswer['value'];
  onChangeValue: (value: FormAnswer['value']) => void;
  editable: boolean;
}

export const SurveyQuestionCard = (props: Props) => {
  const { colors } = useTheme();
  const shade = useThemedColor();
  const { index, survey } = props;
  const { question, required, images, answer } = survey;
  const hint = answer.type === 'checkbox' ? `（${t('Multiple selections are possible')}）` : '';
  return (
    <Card style={[styles.card, { borderColor: colors.disabled }]}>
      <Card.Content style={styles.content}>
        <View style={styles.head}>
          <Paragraph bold>{t('Survey number', { surveyNo: index + 1 })}</Paragraph>
          {required ? (
            <Paragraph bold color={shade(colors.status.alarm)}>
              {t('Survey required')}
            </Paragraph>
          ) : null}
        </View>
        <Paragraph bold>
          {question}
          {hint}
        </Paragraph>
        <MessageImages images={images} />
        <AnswerControl {...props} />
      </Card.Content>
    </Card>
  );
};

const AnswerControl = ({ survey: { question, answer }, value, onChangeValue, editable }: Props) => {
  // Without a handler, the list is read-only, and the chosen item keeps its colour.
  const choices = {
    list: toItems(answer),
    valueKey: 'value',
    buttonPosition: 'left',
  } as const;
  switch (answer.type) {
    case 'text':
      return (
        <Input
          multiline
          accessibilityLabel={question}
          placeholder={t('Please enter your answer')}
          value={String(value)}
          onChangeText={onChangeValue}
          editable={editable}
          containerStyle={styles.field}
        />
      );
    case 'radio':
      return (
        <RadioList
          {...choices}
          value={typeof value === 'number' ? value : null}
          onChangeValue={editable ? (_, chosen) => onChangeValue(Number(chosen)) : undefined}
        />
      );
    case 'checkbox':
      return (
        <CheckboxList
          {...choices}
          value={Array.isArray(value) ? value : []}
          onChangeValue={editable ? (_, chosen) => onChangeValue(chosen.map(Number)) : undefined}
        />
      );
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  content: { gap: margin.vertical.md },
  head: { flexDirection: 'row', flexWrap: 'wrap', columnGap: margin.horizontal.md },
  field: { marginBottom: 0 },
});
