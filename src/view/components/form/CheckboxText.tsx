import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { hd, wd } from '../../sizes';
import { useTheme } from '../../theme';
import { Touchable } from '../Touchable';
import { Subheading, type TypographyComponent } from '../typography';
import { CheckMark } from './CheckMark';

interface Props {
  checked: boolean;
  label: string;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textComponent?: TypographyComponent;
}

/** A checkbox with a label. Both can be pressed. */
export const CheckboxText = ({
  checked,
  label,
  disabled = false,
  onPress,
  testID,
  style,
  textStyle,
  textComponent: Text = Subheading,
}: Props) => {
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      accessibilityLabel={label}
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, style]}
    >
      <CheckMark status={checked ? 'checked' : 'unchecked'} disabled={disabled} />
      <Text color={disabled ? colors.caption : undefined} style={[styles.label, textStyle]}>
        {label}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: hd(44), gap: wd(10) },
  label: { flexShrink: 1 },
});
