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
  /** What is chosen here, for those who can't see where it opened. */
  name: string;
  options: readonly Option[];
  cancelLabel?: string;
  onCancel: () => void;
}

const { colors } = lightTheme;

/** A few ways to go on, and the way back. It comes first, and lies where a thumb is. */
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
