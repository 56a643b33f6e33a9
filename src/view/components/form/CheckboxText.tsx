import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { hd } from '../../sizes';
import { useTheme } from '../../theme';
import { Subheading, type TypographyComponent } from '../typography';
import { SvgUri } from '../SvgUri';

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

const SIZE = hd(24);
const TICK =
  '<svg viewBox="0 0 24 24"><path fill="#fff" d="M9.6 17.6 4.4 12.4l1.8-1.8 3.4 3.4 8.2-8.2 1.8 1.8z"/></svg>';

/** A box with its words. Both can be pressed. */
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
  const color = disabled ? colors.disabled : checked ? colors.primary : colors.caption;
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      accessibilityLabel={label}
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, style]}
    >
      <View style={[styles.box, { borderColor: color }, checked && { backgroundColor: color }]}>
        {checked ? <SvgUri svgXmlData={TICK} width={SIZE} height={SIZE} /> : null}
      </View>
      <Text color={disabled ? colors.caption : undefined} style={[styles.label, textStyle]}>
        {label}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: hd(44) },
  box: {
    width: SIZE,
    height: SIZE,
    borderRadius: hd(6),
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: hd(10),
  },
  label: { flexShrink: 1 },
});
