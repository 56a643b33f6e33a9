import { useState } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { borderWidth, height, hp, MAX_FONT_SCALE, padding, radius } from '../../sizes';
import { useTheme } from '../../theme';
import { SvgUri } from '../SvgUri';
import { Touchable } from '../Touchable';
import { H5, oneLine } from '../typography';

export interface InputTextFieldProps extends Omit<TextInputProps, 'style'> {
  /** The SVG markup of a button at the right end of the field. */
  icon?: string;
  /** What that button does, for screen readers. */
  iconLabel?: string;
  onIconPress?: () => void;
  iconWidth?: number;
  iconHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

/** A field to type in. Its edge takes the brand colour while the member types. */
export const InputTextField = ({
  icon,
  iconLabel,
  onIconPress,
  iconWidth = hp(2.67),
  iconHeight = hp(2.67),
  iconStyle,
  inputStyle,
  textInputStyle,
  onFocus,
  onBlur,
  ...props
}: InputTextFieldProps) => {
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const { editable = true, multiline = false, placeholder, value } = props;
  const field = {
    borderColor: isFocused ? colors.primary : colors.placeholder,
    backgroundColor: colors.surface,
  };
  // Text inputs cut off a long placeholder. The visible one is therefore a text that shrinks, and
  // screen readers read the input's own, which is transparent.
  const hint = !multiline && value === '' && placeholder;
  return (
    <View style={[styles.field, field, inputStyle]}>
      <TextInput
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        placeholderTextColor={hint ? colors.transparent : colors.placeholder}
        {...props}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        style={[
          styles.text,
          { color: editable ? colors.text : colors.caption },
          multiline && styles.lines,
          textInputStyle,
        ]}
      />
      {hint ? (
        <View aria-hidden style={[styles.hint, icon && styles.hintBesideIcon]}>
          <H5 {...oneLine} color={colors.placeholder}>
            {hint}
          </H5>
        </View>
      ) : null}
      {icon ? (
        <Touchable
          accessibilityLabel={iconLabel}
          onPress={onIconPress}
          style={[styles.icon, iconStyle]}
        >
          <SvgUri svgXmlData={icon} width={iconWidth} height={iconHeight} fill={colors.primary} />
        </Touchable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    minHeight: height.input,
    borderWidth: borderWidth.default,
    borderRadius: radius.sm,
  },
  text: {
    flex: 1,
    minWidth: 0,
    minHeight: height.input,
    // The text input also covers the field's border.
    marginVertical: -borderWidth.default,
    paddingVertical: 0,
    paddingHorizontal: padding.horizontal.lg,
    fontSize: H5.FONT_SIZE,
    // The field's edge shows the focus; browsers would draw a second one.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: {
    minHeight: 2.5 * height.input,
    paddingVertical: padding.vertical.md,
    lineHeight: 1.5 * H5.FONT_SIZE,
    textAlignVertical: 'top',
  },
  hint: {
    position: 'absolute',
    left: padding.horizontal.lg,
    right: padding.horizontal.lg,
    alignSelf: 'center',
    pointerEvents: 'none',
  },
  hintBesideIcon: { right: height.input },
  icon: {
    minWidth: height.input,
    marginVertical: -borderWidth.default,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
