import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { borderWidth, hd, padding, radius, wd } from '../../sizes';
import { useTheme } from '../../theme';
import { Touchable } from '../Touchable';
import { Caption, H5, type TypographyComponent } from '../typography';
import {
  fieldOf,
  getTargets,
  type ListOption,
  type OptionFormat,
  type OptionValue,
} from './options';

export interface ChoiceListProps<Item extends ListOption> extends OptionFormat<Item> {
  list: readonly Item[];
  /** The items to draw, when only some are shown. */
  visibleList?: readonly Item[];
  disabled?: boolean;
  /** The entry of an item that stands below its label. */
  descKey?: string;
  buttonPosition?: 'left' | 'right';
  buttonLeft?: (item: Item) => ReactNode;
  buttonRight?: (item: Item) => ReactNode;
  /** The sides of a row. On the control's side they take its place. */
  left?: (item: Item, index: number) => ReactNode;
  right?: (item: Item, index: number) => ReactNode;
  /** Without the standard row, only what `bottom` draws is shown. */
  visibleListItem?: boolean;
  backgroundColor?: string;
  fontColor?: string;
  selectedBackgroundColor?: string;
  selectedColor?: string;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  itemContainerStyle?: StyleProp<ViewStyle>;
  selectedStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  textComponent?: TypographyComponent;
  textProps?: TextProps;
  subTextComponent?: TypographyComponent;
  subTextProps?: TextProps;
}

interface Props<Item extends ListOption> extends ChoiceListProps<Item> {
  role: 'radio' | 'checkbox' | 'switch';
  isSelected: (value: OptionValue) => boolean;
  renderControl: (isSelected: boolean) => ReactNode;
  onPress?: (value: OptionValue, item: Item) => void;
  renderBottom?: (item: Item, index: number, change: () => void) => ReactNode;
}

/** The rows that every list of choices is made of. A row is one control, wherever it is touched. */
export const ChoiceList = <Item extends ListOption>({
  list,
  visibleList = list,
  valueKey,
  labelKey,
  formatLabel,
  descKey,
  disabled = false,
  buttonPosition = 'right',
  buttonLeft,
  buttonRight,
  left,
  right,
  visibleListItem = true,
  backgroundColor,
  fontColor,
  selectedBackgroundColor = backgroundColor,
  selectedColor = fontColor,
  style,
  itemStyle,
  itemContainerStyle,
  selectedStyle,
  titleStyle,
  textComponent: Title = H5,
  textProps,
  subTextComponent: Description = Caption,
  subTextProps,
  role,
  isSelected,
  renderControl,
  onPress,
  renderBottom,
}: Props<Item>) => {
  const { colors } = useTheme();

  const renderRow = (item: Item, index: number, value: OptionValue, label: string) => {
    const selected = isSelected(value);
    const description = descKey ? fieldOf(item, descKey) : undefined;
    const control = (
      <View style={styles.control}>
        {buttonLeft?.(item)}
        {renderControl(selected)}
        {buttonRight?.(item)}
      </View>
    );
    const sideOf = (side: 'left' | 'right', own?: typeof left) =>
      own ? own(item, index) : side === buttonPosition && control;
    return (
      <Touchable
        role={role}
        aria-checked={selected}
        accessibilityLabel={label}
        disabled={disabled || !onPress}
        onPress={() => onPress?.(value, item)}
        style={[
          styles.row,
          { backgroundColor: selected ? selectedBackgroundColor : backgroundColor },
          itemStyle,
          selected && selectedStyle,
        ]}
      >
        {sideOf('left', left)}
        <View style={styles.words}>
          <Title
            color={disabled ? colors.caption : selected ? selectedColor : fontColor}
            {...textProps}
            style={[titleStyle, textProps?.style]}
          >
            {label}
          </Title>
          {description ? (
            <Description color={colors.caption} {...subTextProps}>
              {String(description)}
            </Description>
          ) : null}
        </View>
        {sideOf('right', right)}
      </Touchable>
    );
  };

  return (
    <View
      role={role === 'radio' ? 'radiogroup' : 'group'}
      style={[styles.section, { backgroundColor: colors.surface }, style]}
    >
      {visibleList.map((item, index) => {
        const { value, label } = getTargets(item, { valueKey, labelKey, formatLabel });
        const line = index > 0 && {
          borderTopWidth: borderWidth.default,
          // Calm on white and on the dark theme's grey alike.
          borderColor: colors.disabled,
        };
        return (
          <View key={value} style={[line, itemContainerStyle]}>
            {visibleListItem ? renderRow(item, index, value, label) : null}
            {renderBottom?.(item, index, () => onPress?.(value, item))}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { borderRadius: radius.default, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: wd(12),
    minHeight: hd(52),
    paddingVertical: padding.vertical.md,
    paddingHorizontal: padding.horizontal.lg,
  },
  words: { flex: 1 },
  control: { flexDirection: 'row', alignItems: 'center', gap: wd(8) },
});
