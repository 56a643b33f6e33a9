import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { energyServiceColors } from '../../energyServiceColors';
import { BORDER, HEIGHT, MARGIN, PADDING, WIDTH } from '../../energyServiceSizes';
import { Touchable, type TouchableProps } from '../Touchable';
import type { TypographyComponent } from '../typography';
import { kitShadowStyle } from './kitShadowStyle';
import { H3 } from './typography';

export const Mode = { FULL: 'full', COMPACT: 'compact' } as const;
export const Position = { BOTTOM: 'bottom' } as const;
export const Size = { MD: 'md', SM: 'sm' } as const;

interface Props extends Omit<TouchableProps, 'children' | 'onLayout'> {
  label?: string;
  /** Full fills the row; compact is as wide as its label. */
  mode?: (typeof Mode)[keyof typeof Mode];
  position?: (typeof Position)[keyof typeof Position];
  size?: (typeof Size)[keyof typeof Size];
  textComponent?: TypographyComponent;
  onLayout?: (event: LayoutChangeEvent) => void;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A white button for coloured backgrounds. */
export const Button = ({
  label,
  mode = Mode.FULL,
  position,
  size = Size.MD,
  textComponent: Text = H3,
  disabled,
  onLayout,
  style,
  containerStyle,
  buttonStyle,
  labelStyle,
  ...props
}: Props) => (
  <View
    onLayout={onLayout}
    style={[
      styles.container,
      position === Position.BOTTOM && styles.bottom,
      disabled && styles.disabled,
      style,
      containerStyle,
    ]}
  >
    <Touchable
      {...props}
      disabled={disabled}
      style={[
        styles.button,
        sizes[size],
        mode === Mode.COMPACT && styles.compact,
        buttonStyle,
        shadow,
      ]}
    >
      <Text bold center color={energyServiceColors.onBackground} style={labelStyle}>
        {label}
      </Text>
    </Touchable>
  </View>
);

const shadow = kitShadowStyle();

const sizes = StyleSheet.create({
  md: { minHeight: HEIGHT.COMMON.BUTTON.DEFAULT, paddingHorizontal: PADDING.HORIZONTAL.XXL },
  sm: { minHeight: HEIGHT.COMMON.BUTTON.SM, paddingHorizontal: PADDING.HORIZONTAL.XL },
});

const styles = StyleSheet.create({
  container: { width: '100%' },
  bottom: { justifyContent: 'flex-end', marginBottom: MARGIN.VERTICAL.LG },
  disabled: { opacity: 0.4 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BORDER.RADIUS.MAX,
    backgroundColor: energyServiceColors.background,
  },
  compact: { alignSelf: 'center', minWidth: WIDTH.COMMON.BUTTON.MIN_WIDTH },
});
