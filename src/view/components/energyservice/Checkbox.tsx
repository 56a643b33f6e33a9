import { isValidElement, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { common } from '@/assets/energyservice/common';

import { BORDER, HEIGHT, MARGIN, PADDING } from '../../energyServiceSizes';
import { Touchable, type TouchableProps } from '../Touchable';
import type { TypographyComponent } from '../typography';
import { colors } from './colors';
import { Description, H2 } from './typography';

interface Props extends Omit<TouchableProps, 'style' | 'children'> {
  checked?: boolean;
  title?: ReactNode;
  checkedTitle?: ReactNode;
  titleProps?: TextProps;
  textComponent?: TypographyComponent;
  position?: 'left' | 'right' | 'center';
  /** Puts the box on the right of the title. */
  iconRight?: boolean;
  size?: number;
  checkedIcon?: ReactNode;
  uncheckedIcon?: ReactNode;
  checkedColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const SIDES = { left: 'flex-start', right: 'flex-end', center: 'center' } as const;

/** A checkbox with a title, which may differ while the box is checked. */
export const Checkbox = ({
  checked = false,
  title,
  checkedTitle,
  titleProps,
  textComponent: Text = Description,
  position = 'left',
  iconRight = false,
  size = H2.FONT_SIZE,
  checkedIcon,
  uncheckedIcon,
  checkedColor,
  containerStyle,
  wrapperStyle,
  textStyle,
  ...props
}: Props) => {
  const shown = checked ? (checkedTitle ?? title) : title;
  const tick = <common.Check width={size} height={size} fill={checkedColor ?? colors.primary} />;
  const box = (
    <View style={[styles.box, { borderColor: colors.caption }]}>
      {checked ? (checkedIcon ?? tick) : uncheckedIcon}
    </View>
  );
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      testID="checkbox"
      {...props}
      style={[styles.container, containerStyle]}
    >
      <View style={[styles.row, { justifyContent: SIDES[position] }, wrapperStyle]}>
        {iconRight ? null : box}
        {isValidElement(shown) || !shown ? (
          shown
        ) : (
          <Text testID="checkboxTitle" {...titleProps} style={[styles.title, textStyle]}>
            {shown}
          </Text>
        )}
        {iconRight ? box : null}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  container: {
    minHeight: HEIGHT.COMMON.BUTTON.SM,
    justifyContent: 'center',
    paddingVertical: PADDING.VERTICAL.SM,
    paddingHorizontal: PADDING.HORIZONTAL.SM,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: HEIGHT.COMMON.CHECKBOX.CONTAINER,
    height: HEIGHT.COMMON.CHECKBOX.CONTAINER,
    borderRadius: BORDER.RADIUS.COMMON.CHECKBOX.CONTAINER,
    borderWidth: BORDER.WIDTH.LG,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flexShrink: 1, marginHorizontal: MARGIN.HORIZONTAL.MD },
});
