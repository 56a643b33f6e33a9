import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import {
  ActiveButton,
  Caption,
  Divider,
  H6,
  type TypographyComponent,
} from '@/view/components/uiComponents';
import { margin, padding, wd } from '@/view/sizes';
import { useIsLargePrint } from '@/view/useFontScale';

interface Props {
  title?: string;
  /** The current state of the setting. */
  label?: string;
  labelTextComponent?: TypographyComponent;
  labelStyle?: StyleProp<TextStyle>;
  /** More below the label. */
  renderLabel?: () => ReactNode;
  /** A control in place of the button. */
  renderActive?: () => ReactNode;
  onPress?: () => void;
  buttonLabel?: string;
  disabled?: boolean;
  /** For deletions, and for secondary buttons. */
  outlined?: boolean;
  buttonSectionStyle?: StyleProp<ViewStyle>;
  showSeparator?: boolean;
}

/** A row of settings with a title, the current state, and a button or another control. */
export const DeviceOption = ({
  title,
  label,
  labelTextComponent: Label = Caption,
  labelStyle,
  renderLabel,
  renderActive,
  onPress,
  buttonLabel,
  disabled,
  outlined,
  buttonSectionStyle,
  showSeparator = true,
}: Props) => {
  const isLabelAbove = useIsLargePrint() && !!(label || renderLabel);
  return (
    <View>
      {title ? (
        <H6 bold style={styles.title}>
          {title}
        </H6>
      ) : null}
      <View style={[styles.row, buttonSectionStyle]}>
        <View style={[styles.label, isLabelAbove && styles.wholeRow]}>
          {label ? <Label style={labelStyle}>{label}</Label> : null}
          {renderLabel?.()}
        </View>
        {renderActive?.() ??
          (onPress ? (
            <ActiveButton
              label={buttonLabel}
              disabled={disabled}
              outlined={outlined}
              onPress={onPress}
              style={styles.button}
            />
          ) : null)}
      </View>
      {showSeparator ? <Divider /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: margin.vertical.lg },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: margin.horizontal.md,
    paddingVertical: padding.vertical.md,
  },
  label: { flex: 1 },
  wholeRow: { flexBasis: '100%' },
  button: { minWidth: wd(96) },
});
