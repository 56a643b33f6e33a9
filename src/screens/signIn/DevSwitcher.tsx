import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { RadioButton } from '@/view/components/form/RadioButton';
import { Switch } from '@/view/components/form/Switch';
import { Touchable } from '@/view/components/Touchable';
import { Paragraph } from '@/view/components/typography';
import { margin, padding, radius, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  mode: string;
  onChangeMode: (mode: string) => void;
  isDebug: boolean;
  onChangeDebug: (isDebug: boolean) => void;
}

const toModes = () => [
  { id: 'production', label: t('Product environment') },
  { id: 'test', label: t('Test environment') },
  { id: 'dev', label: t('Development environment') },
];

/** For those who test the app: which cloud it talks to, and whether it shows its insides. */
export const DevSwitcher = ({ mode, onChangeMode, isDebug, onChangeDebug }: Props) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.surface }]}>
      <View style={styles.modes} role="radiogroup">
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
      <View style={styles.debug}>
        <Paragraph>{t('Debug mode')}</Paragraph>
        <Switch
          value={isDebug}
          onValueChange={onChangeDebug}
          accessibilityLabel={t('Debug mode')}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: margin.vertical.lg,
    padding: padding.horizontal.lg,
    borderRadius: radius.default,
  },
  modes: { flex: 1 },
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    minHeight: smallestTarget,
  },
  debug: { alignItems: 'center', gap: margin.vertical.md },
});
