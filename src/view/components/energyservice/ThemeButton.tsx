import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { common } from '@/assets/energyservice/common';

import { energyServiceColors, type EnergyServicePalette } from '../../energyServiceColors';
import { HEIGHT, ICON_SIZE, MARGIN, PADDING } from '../../energyServiceSizes';
import { withAlpha } from '../../palette';
import { Touchable, type TouchableProps } from '../Touchable';
import type { TypographyProps } from '../typography';
import { Body2, H4 } from './typography';

interface Props extends Omit<TouchableProps, 'children'> {
  label?: string;
  size?: 'md' | 'sm';
  showIcon?: boolean;
  textProps?: Omit<TypographyProps, 'children'>;
  /** The colours of one kind of challenge. */
  themeColors?: EnergyServicePalette;
  buttonRowStyle?: StyleProp<ViewStyle>;
}

/** A button in the colours of one kind of challenge. */
export const ThemeButton = ({
  label,
  size = 'md',
  showIcon = false,
  textProps,
  themeColors: colors = energyServiceColors,
  disabled,
  style,
  buttonRowStyle,
  ...props
}: Props) => {
  const height = size === 'sm' ? HEIGHT.BUTTON.DEFAULT : HEIGHT.BUTTON.MD;
  const Text = size === 'sm' ? Body2 : H4;
  const { primaryVariant, onPrimaryVariant } = colors;
  const ground = { backgroundColor: disabled ? withAlpha(primaryVariant, 0.4) : primaryVariant };
  return (
    <Touchable
      visibleHeight={height}
      {...props}
      disabled={disabled}
      style={[styles.button, { minHeight: height, borderRadius: height / 2 }, style, ground]}
    >
      <View style={[styles.row, buttonRowStyle]}>
        <Text
          center
          color={onPrimaryVariant}
          {...textProps}
          style={[styles.label, textProps?.style]}
        >
          {label}
        </Text>
        {showIcon ? (
          <View style={styles.icon}>
            <common.RightArrow
              width={ICON_SIZE.MD}
              height={ICON_SIZE.MD}
              stroke={onPrimaryVariant}
            />
          </View>
        ) : null}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1 },
  icon: {
    position: 'absolute',
    right: PADDING.HORIZONTAL.XL,
    marginRight: -MARGIN.HORIZONTAL.MD,
  },
});
