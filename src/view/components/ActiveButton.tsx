import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { height, margin, padding } from '../sizes';
import { useTheme } from '../theme';
import { SvgUri, type SvgUriProps } from './SvgUri';
import { Touchable, type TouchableProps } from './Touchable';
import { Paragraph, type TypographyComponent } from './typography';

export interface ActiveButtonProps extends Omit<TouchableProps, 'children'> {
  label?: string;
  height?: number;
  textComponent?: TypographyComponent;
  backgroundColor?: string;
  textColor?: string;
  /** The way back and other second choices. */
  outlined?: boolean;
  innerTextStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  rightIconProps?: Partial<SvgUriProps>;
}

const MARGIN = margin.button.label.vertical;

/** The app's pill-shaped button. */
export const ActiveButton = Object.assign(
  ({
    label,
    height: ownHeight,
    textComponent: Text = Paragraph,
    backgroundColor,
    textColor,
    outlined = false,
    innerTextStyle,
    textStyle,
    rightIconProps,
    style,
    disabled,
    ...props
  }: ActiveButtonProps) => {
    const { colors } = useTheme();
    const buttonHeight = ownHeight ?? Text.FONT_SIZE + 2 * MARGIN;
    const fill = backgroundColor ?? colors.primary;
    const box: ViewStyle = {
      minHeight: buttonHeight,
      borderRadius: buttonHeight / 2,
      backgroundColor: outlined ? colors.surface : disabled ? colors.disabled : fill,
      borderColor: disabled ? colors.disabled : fill,
      borderWidth: outlined ? 1.5 : 0,
    };
    const color = textColor ?? (outlined ? fill : colors.onPrimary);
    return (
      <Touchable
        {...props}
        disabled={disabled}
        drawnHeight={buttonHeight}
        style={[styles.button, box, style]}
      >
        <Text bold numberOfLines={1} color={color} style={[innerTextStyle, textStyle]}>
          {label}
        </Text>
        {rightIconProps?.svgXmlData ? (
          <View style={styles.icon}>
            <SvgUri {...(rightIconProps as SvgUriProps)} />
          </View>
        ) : null}
      </Touchable>
    );
  },
  { MARGIN },
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: padding.horizontal.lg,
  },
  icon: { marginLeft: margin.horizontal.sm },
});

export const DIALOG_BUTTON_HEIGHT = height.dialog.actions;
