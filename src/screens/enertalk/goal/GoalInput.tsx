import { StyleSheet, View } from 'react-native';

import { t, type TextKey } from '@/translations';
import { Input, oneLine, Paragraph, Touchable } from '@/view/components/uiComponents';
import { borderWidth, height, margin, padding, radius, width } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import type { GoalForm } from './goalForm';

interface Props {
  value: string;
  type: GoalForm['type'];
  typeList: readonly { id: GoalForm['type']; label: TextKey }[];
  onChangeGoal: (goal: string) => void;
  onTypePress: (type: GoalForm['type']) => void;
  editable: boolean;
}

/** A field for the goal, with a choice of its unit. */
export const GoalInput = ({
  value,
  type,
  typeList,
  onChangeGoal,
  onTypePress,
  editable,
}: Props) => (
  <View style={styles.row}>
    <Input
      accessibilityLabel={t('Goal setting')}
      value={value}
      onChangeText={onChangeGoal}
      editable={editable}
      keyboardType="number-pad"
      maxLength={7}
      returnKeyType="done"
      returnKeyLabel={t('Confirm')}
      selectTextOnFocus
      containerStyle={styles.input}
      textInputStyle={styles.number}
    />
    {typeList.map(({ id, label }) => (
      <GoalTypeBox
        key={id}
        label={t(label)}
        selected={id === type}
        editable={editable}
        onPress={() => onTypePress(id)}
      />
    ))}
  </View>
);

interface BoxProps {
  label: string;
  selected: boolean;
  editable: boolean;
  onPress: () => void;
}

const GoalTypeBox = ({ label, selected, editable, onPress }: BoxProps) => {
  const { colors } = useTheme();
  const box = {
    borderColor: colors.primary,
    backgroundColor: selected ? colors.primary : colors.transparent,
  };
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      disabled={!editable}
      onPress={onPress}
      style={[styles.type, box]}
    >
      <Paragraph bold {...oneLine} color={selected ? colors.onPrimary : colors.primary}>
        {label}
      </Paragraph>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: margin.horizontal.md },
  input: { flex: 1, marginBottom: 0 },
  number: { textAlign: 'right' },
  type: {
    minWidth: width.typeBox,
    paddingHorizontal: padding.horizontal.sm,
    minHeight: height.input,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: borderWidth.default,
    borderRadius: radius.sm,
  },
});
