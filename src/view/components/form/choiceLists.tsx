import type { ReactNode } from 'react';

import { CheckMark } from './CheckMark';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';
import { toggleValue, type ListOption, type OptionValue } from './options';
import { RadioMark } from './RadioMark';
import { Switch } from './Switch';

interface RadioListProps<Item extends ListOption, Category> extends ChoiceListProps<Item> {
  value?: OptionValue | null;
  /** Passed to `onChangeValue`, so that one handler serves a whole form. */
  category?: Category;
  onChangeValue?: (category: Category, value: OptionValue, item: Item) => void;
  /** Rendered below a row. Its `onChangeValue` chooses the row. */
  bottom?: (row: { item: Item; index: number; onChangeValue: () => void }) => ReactNode;
}

/** A list with one choice. A press on the chosen item reports it again. */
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

/** A list with any number of choices, which are reported in the order of the list. */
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

/** A list of switches. The values that are on are reported in the order of the list. */
export const SwichList = <Item extends ListOption, Category = undefined>(
  props: ManyProps<Item, Category>,
) => (
  <ChoiceList
    {...toManyProps(props)}
    role="switch"
    renderControl={(selected) => <Switch value={selected} disabled={props.disabled} />}
  />
);
