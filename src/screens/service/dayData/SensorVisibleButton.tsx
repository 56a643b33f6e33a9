import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { svgIcons, type IconKey } from '@/assets/icons';
import { t, type TextKey } from '@/translations';
import { useThemedColor } from '@/view/components/charts';
import { Caption, SvgUri, Touchable } from '@/view/components/uiComponents';
import { hd, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props<Type extends string> {
  visible: boolean;
  type: Type;
  label: TextKey;
  icon: IconKey;
  color: string;
  size: number;
  onPress: (type: Type) => void;
  renderIcon?: (color: string) => ReactNode;
}

/** An entry of a chart's legend. A press hides its data or shows them again. */
export const SensorVisibleButton = <Type extends string>({
  visible,
  type,
  label,
  icon,
  color,
  size,
  onPress,
  renderIcon,
}: Props<Type>) => {
  const { colors } = useTheme();
  const toShade = useThemedColor();
  const shown = visible ? toShade(color) : colors.caption;
  return (
    <Touchable
      accessibilityRole="switch"
      aria-checked={visible}
      onPress={() => onPress(type)}
      style={styles.button}
    >
      <Caption bold numberOfLines={1} color={shown} style={!visible && styles.hidden}>
        {t(label)}
      </Caption>
      {renderIcon?.(shown) ?? (
        <SvgUri svgXmlData={svgIcons[icon]} width={size} height={size} fill={shown} />
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: hd(44),
    gap: margin.horizontal.sm,
    paddingHorizontal: padding.horizontal.md,
  },
  // Not only the colour shows that the data are hidden.
  hidden: { textDecorationLine: 'line-through' },
});
