import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { hd } from '../../sizes';
import { useTheme } from '../../theme';
import { CheckMark } from './CheckMark';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';
import { toggleValue, type ListOption, type OptionValue } from './options';
import { RadioMark } from './RadioMark';

interface RadioListProps<Item extends ListOption, Category> extends ChoiceListProps<Item> {
  value?: OptionValue | null;
  /** Handed back with every choice, so that one handler serves a whole form. */
  category?: Category;
  onChangeValue?: (category: Category, value: OptionValue, item: Item) => void;
  /** Drawn below a row, with the row's own way to choose it. */
  bottom?: (row: { item: Item; index: number; onChangeValue: () => void }) => ReactNode;
}

/** One choice out of several. A touch on the chosen one reports it again. */
export const RadioList = <Item extends ListOption, Category = undefined>({
  value,
  category,
  onChangeValue,
  bottom,
  ...props
}: RadioListProps<Item, Category>) => (
  <ChoiceList
    {...props}
    role="radio"
    isSelected={(own) => own === value}
    renderControl={(selected) => <RadioMark selected={selected} disabled={props.disabled} />}
    onPress={onChangeValue && ((chosen, item) => onChangeValue(category as Category, chosen, item))}
    renderBottom={(item, index, change) => bottom?.({ item, index, onChangeValue: change })}
  />
);

interface ManyProps<Item extends ListOption, Category> extends ChoiceListProps<Item> {
  value?: readonly OptionValue[];
  category?: Category;
  onChangeValue?: (category: Category, values: OptionValue[]) => void;
  bottom?: (row: { item: Item; index: number; onChangeValues: () => void }) => ReactNode;
}

const none: readonly OptionValue[] = [];

const toManyProps = <Item extends ListOption, Category>({
  value = none,
  category,
  onChangeValue,
  bottom,
  ...props
}: ManyProps<Item, Category>) => ({
  ...props,
  isSelected: (own: OptionValue) => value.includes(own),
  onPress:
    onChangeValue &&
    ((touched: OptionValue) =>
      onChangeValue(category as Category, toggleValue(props.list, value, touched, props.valueKey))),
  renderBottom: (item: Item, index: number, change: () => void) =>
    bottom?.({ item, index, onChangeValues: change }),
});

/** Any number of choices. They are reported in the order of the list. */
export const CheckboxList = <Item extends ListOption, Category = undefined>(
  props: ManyProps<Item, Category>,
) => (
  <ChoiceList
    {...toManyProps(props)}
    role="checkbox"
    renderControl={(selected) => (
      <CheckMark status={selected ? 'checked' : 'unchecked'} disabled={props.disabled} />
    )}
  />
);

/** Any number of things that can be on or off. */
export const SwichList = <Item extends ListOption, Category = undefined>(
  props: ManyProps<Item, Category>,
) => (
  <ChoiceList
    {...toManyProps(props)}
    role="switch"
    renderControl={(selected) => <SwitchMark on={selected} disabled={props.disabled} />}
  />
);

const SwitchMark = ({ on, disabled }: { on: boolean; disabled?: boolean }) => {
  const { colors } = useTheme();
  const color = disabled ? colors.disabled : on ? colors.primary : colors.caption;
  return (
    <View style={[styles.track, { backgroundColor: color }, on && styles.on]}>
      <View style={[styles.thumb, { backgroundColor: on ? colors.onPrimary : colors.surface }]} />
    </View>
  );
};

const THUMB = hd(22);

const styles = StyleSheet.create({
  track: {
    width: hd(46),
    height: hd(26),
    borderRadius: hd(13),
    padding: hd(2),
    alignItems: 'flex-start',
  },
  on: { alignItems: 'flex-end' },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
