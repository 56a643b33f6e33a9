import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { hd, height, margin, padding, radius, wd } from '../sizes';
import { lightTheme } from '../theme';
import { ActiveButton } from './ActiveButton';
import { Overlay } from './Overlay';
import { Touchable } from './Touchable';
import { H5 } from './typography';

interface Option {
  label: string;
  onPress: () => void;
}

interface Props {
  visible: boolean;
  /** The sheet's name for screen readers. */
  name: string;
  options: readonly Option[];
  cancelLabel?: string;
  onCancel: () => void;
}

const { colors } = lightTheme;

/** Options above a cancel button, which is in reach of the thumb and first for screen readers. */
export const ActionSheet = ({ visible, name, options, cancelLabel, onCancel }: Props) => (
  <Overlay visible={visible} accessibilityLabel={name} onDismiss={onCancel} style={styles.sheet}>
    <ActiveButton
      outlined
      label={cancelLabel ?? t('Cancel')}
      height={height.dialog.actions}
      onPress={onCancel}
    />
    <View style={styles.options}>
      {options.map(({ label, onPress }, index) => (
        <Touchable key={label} style={[styles.option, index > 0 && styles.line]} onPress={onPress}>
          <H5 bold center color={colors.primary}>
            {label}
          </H5>
        </Touchable>
      ))}
    </View>
  </Overlay>
);

const styles = StyleSheet.create({
  sheet: {
    flexDirection: 'column-reverse',
    width: wd(296),
    padding: padding.horizontal.lg,
    borderRadius: radius.dialog.default,
    backgroundColor: colors.surface,
  },
  options: { marginBottom: margin.vertical.lg },
  option: { minHeight: hd(56), alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderColor: colors.border },
});
