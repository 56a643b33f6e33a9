import { useState, type ReactNode } from 'react';
import {
  TextInput as ToolkitInput,
  StyleSheet,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { BORDER, PADDING } from '../../energyServiceSizes';
import { hd, MAX_FONT_SCALE } from '../../sizes';
import type { TypographyComponent } from '../typography';
import { colors } from './colors';
import { H2, NumberInput } from './typography';

interface Props extends Omit<TextInputProps, 'style'> {
  /** Draws the placeholder over the field while the caller's value is empty. */
  useCustomPlaceHolder?: boolean;
  /** Gives the text its size. */
  textComponent?: TypographyComponent;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  disabledInputStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  leftIcon?: ReactNode;
  leftIconContainerStyle?: StyleProp<ViewStyle>;
  rightIcon?: ReactNode;
  rightIconContainerStyle?: StyleProp<ViewStyle>;
}

/** The large field of the challenge programme. */
export const TextInput = ({
  placeholder,
  placeholderTextColor,
  useCustomPlaceHolder = true,
  textComponent: Text = NumberInput,
  disabled = false,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  disabledInputStyle,
  style,
  leftIcon,
  leftIconContainerStyle,
  rightIcon,
  rightIconContainerStyle,
  onFocus,
  onBlur,
  ...props
}: Props) => {
  const [isFocused, setIsFocused] = useState(false);
  const hint = placeholderTextColor ?? colors.placeholder;
  const size = { fontSize: Text.FONT_SIZE, minHeight: 2 * Text.FONT_SIZE };
  const row = {
    backgroundColor: colors.surface,
    borderColor: isFocused ? colors.primary : colors.placeholder,
  };
  return (
    <View style={containerStyle}>
      <View style={[styles.row, row, inputContainerStyle]}>
        {leftIcon ? <View style={[styles.icon, leftIconContainerStyle]}>{leftIcon}</View> : null}
        <ToolkitInput
          accessibilityLabel={placeholder}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          underlineColorAndroid="transparent"
          editable={!disabled}
          placeholder={useCustomPlaceHolder ? undefined : placeholder}
          placeholderTextColor={hint}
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
            styles.input,
            size,
            props.multiline && styles.lines,
            { color: colors.text },
            inputStyle,
            disabled && [styles.disabled, disabledInputStyle],
            style,
          ]}
        />
        {useCustomPlaceHolder && placeholder && !props.value ? (
          <View style={styles.placeholder}>
            <H2 color={String(hint)}>{placeholder}</H2>
          </View>
        ) : null}
        {rightIcon ? <View style={[styles.icon, rightIconContainerStyle]}>{rightIcon}</View> : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: BORDER.RADIUS.SM,
    borderWidth: BORDER.WIDTH.MD,
  },
  icon: {
    height: 2 * NumberInput.FONT_SIZE,
    justifyContent: 'center',
    paddingLeft: PADDING.HORIZONTAL.LG,
  },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: PADDING.HORIZONTAL.LG,
    fontWeight: 'bold',
    // The edge of the row shows the focus; browsers would draw a second one.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { minHeight: hd(96), paddingVertical: PADDING.VERTICAL.MD, textAlignVertical: 'top' },
  disabled: { opacity: 0.5 },
  placeholder: { position: 'absolute', left: PADDING.HORIZONTAL.LG, pointerEvents: 'none' },
});
