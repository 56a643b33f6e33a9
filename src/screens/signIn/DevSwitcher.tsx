import { StyleSheet, View } from 'react-native';

import { EnvSwitcher } from '@/screens/common/EnvSwitcher';
import { t } from '@/translations';
import { Switch } from '@/view/components/form/Switch';
import { Paragraph } from '@/view/components/typography';
import { margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  mode: string;
  onChangeMode: (mode: string) => void;
  isDebug: boolean;
  onChangeDebug: (isDebug: boolean) => void;
}

/** For testers: selects the server environment, and turns the debug mode on or off. */
export const DevSwitcher = ({ mode, onChangeMode, isDebug, onChangeDebug }: Props) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.surface }]}>
      <EnvSwitcher mode={mode} onChangeMode={onChangeMode} style={styles.modes} />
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
  debug: { alignItems: 'center', gap: margin.vertical.md },
});
