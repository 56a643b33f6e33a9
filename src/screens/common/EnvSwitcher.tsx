import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';
import { Paragraph, RadioButton, Touchable } from '@/view/components/uiComponents';
import { margin, smallestTarget } from '@/view/sizes';

interface Props {
  mode: string;
  onChangeMode: (mode: string) => void;
  style?: StyleProp<ViewStyle>;
}

const toModes = () => [
  { id: 'production', label: t('Product environment') },
  { id: 'test', label: t('Test environment') },
  { id: 'dev', label: t('Development environment') },
];

/** Lets testers choose the environment of the app. */
export const EnvSwitcher = ({ mode, onChangeMode, style }: Props) => (
  <View style={style} role="radiogroup">
    {toModes().map(({ id, label }) => (
      <Touchable
        key={id}
        role="radio"
        aria-checked={id === mode}
        accessibilityLabel={label}
        style={styles.mode}
        onPress={() => onChangeMode(id)}
      >
        <RadioButton.Android value={id} status={id === mode ? 'checked' : 'unchecked'} />
        <Paragraph>{label}</Paragraph>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    minHeight: smallestTarget,
  },
});
