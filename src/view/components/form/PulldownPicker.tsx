import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';

import { borderWidth, height, iconSize, padding, radius } from '../../sizes';
import { useTheme } from '../../theme';
import { Dialog } from '../Dialog';
import { SvgUri } from '../SvgUri';
import { Touchable } from '../Touchable';
import { H5, type TypographyComponent } from '../typography';
import { getTargets, isEmptyValue, type ListOption, type OptionValue } from './options';
import { PickerWheel } from './PickerWheel';

type Value = OptionValue | readonly OptionValue[] | null;

export interface LabelDetails {
  /** An empty record if no row has the value. */
  item: ListOption;
  list: readonly ListOption[];
  valueKey: string;
  labelKey: string;
  value?: Value;
  label: string;
}

export interface PulldownPickerProps<Category = undefined> {
  list?: readonly ListOption[];
  valueKey?: string;
  labelKey?: string;
  value?: Value;
  /** Passed to `onChangeValue`, so that one handler serves a whole form. */
  category?: Category;
  onChangeValue?: (category: Category, value: OptionValue) => void;
  /** Called instead of opening the wheel. */
  onPulldownPress?: () => void;
  pickerTitle?: string;
  placeholder?: string;
  formatLabel?: (details: LabelDetails) => string;
  disabled?: boolean;
  textComponent?: TypographyComponent;
  icon?: string;
  iconWidth?: number;
  iconHeight?: number;
  iconColor?: string;
  inputStyle?: StyleProp<ViewStyle>;
  /** The boxes around the text and around the icon. */
  buttonStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const noOptions: readonly ListOption[] = [];

/** A field whose value is chosen on a wheel. It always shows the caller's `value`. */
export const PulldownPicker = <Category = undefined,>({
  list,
  valueKey = 'id',
  labelKey = 'label',
  value,
  category,
  onChangeValue,
  onPulldownPress,
  pickerTitle,
  placeholder,
  formatLabel,
  disabled = false,
  textComponent: Text = H5,
  icon = svgIcons.downArrow,
  iconWidth = iconSize.pulldown,
  iconHeight = iconSize.pulldown,
  iconColor,
  inputStyle,
  buttonStyle,
  iconStyle,
  textInputStyle,
  testID,
}: PulldownPickerProps<Category>) => {
  const { colors } = useTheme();
  const rows = list ?? noOptions;
  const valueAt = (index: number) => rows[index] && getTargets(rows[index], { valueKey }).value;
  const start = Math.max(
    0,
    rows.findIndex((_, index) => valueAt(index) === value),
  );
  const [isOpen, setIsOpen] = useState(false);
  // A turn of the wheel is forgotten when the caller sets another value.
  const [turn, setTurn] = useState<{ from: number; to: number } | null>(null);
  const position = turn?.from === start ? turn.to : start;

  const isEmpty = isEmptyValue(value);
  const label = list
    ? toLabel({ list, valueKey, labelKey, value }, formatLabel)
    : String(value ?? '');

  const close = () => {
    setIsOpen(false);
    setTurn(null);
  };
  const confirm = () => {
    const chosen = valueAt(position) ?? valueAt(0);
    if (chosen !== undefined) onChangeValue?.(category as Category, chosen);
    close();
  };

  return (
    <>
      <Touchable
        testID={testID}
        role="combobox"
        aria-expanded={isOpen}
        accessibilityValue={{ text: isEmpty ? placeholder : label }}
        accessibilityLabel={pickerTitle}
        disabled={disabled}
        onPress={onPulldownPress ?? (() => setIsOpen(true))}
        style={[
          styles.field,
          { borderColor: colors.placeholder, backgroundColor: colors.surface },
          inputStyle,
        ]}
      >
        <View style={[styles.text, buttonStyle]}>
          <Text
            color={isEmpty ? colors.placeholder : disabled ? colors.caption : colors.text}
            style={textInputStyle}
          >
            {isEmpty ? placeholder : label}
          </Text>
        </View>
        <View style={iconStyle}>
          <SvgUri
            svgXmlData={icon}
            width={iconWidth}
            height={iconHeight}
            fill={disabled ? colors.disabled : (iconColor ?? colors.primary)}
          />
        </View>
      </Touchable>
      <Dialog
        visible={isOpen}
        title={pickerTitle}
        renderContent={() => (
          <PickerWheel
            key={start}
            list={rows}
            valueKey={valueKey}
            labelKey={labelKey}
            value={position}
            accessibilityLabel={pickerTitle}
            onValueChange={(to) => setTurn({ from: start, to })}
          />
        )}
        onConfirm={confirm}
        onClose={close}
      />
    </>
  );
};

const toLabel = (
  details: Omit<LabelDetails, 'item' | 'label'>,
  formatLabel: (details: LabelDetails) => string = ({ label }) => label,
) => {
  const { list, value, ...keys } = details;
  const labelOf = (item: ListOption) =>
    formatLabel({ ...details, item, label: getTargets(item, keys).label });
  const valueOf = (item: ListOption) => getTargets(item, keys).value;
  if (Array.isArray(value))
    return list
      .filter((item) => value.includes(valueOf(item)))
      .map(labelOf)
      .join(', ');
  return labelOf(list.find((item) => valueOf(item) === value) ?? {});
};

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.input,
    paddingHorizontal: padding.horizontal.lg,
    borderWidth: borderWidth.default,
    borderRadius: radius.sm,
  },
  text: { flex: 1 },
});
