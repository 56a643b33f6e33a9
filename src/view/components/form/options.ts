/** A choice: a record that carries its value and its label, or a plain value that is both. */
export type ListOption = string | number | object;

export type OptionValue = string | number;

export interface OptionFormat<Item extends ListOption = ListOption> {
  valueKey?: string;
  labelKey?: string;
  formatLabel?: (option: { item: Item; label: string }) => string;
}

/** The field of an option, or undefined if the option is a plain value. */
export const fieldOf = (option: ListOption, key: string): unknown =>
  typeof option === 'object' ? (option as Record<string, unknown>)[key] : undefined;

/** The value and the label of an option. */
export const getTargets = <Item extends ListOption>(
  item: Item,
  { valueKey = 'id', labelKey = 'label', formatLabel }: OptionFormat<Item> = {},
): { value: OptionValue; label: string } => {
  const isRecord = typeof item === 'object';
  const value = (isRecord ? fieldOf(item, valueKey) : item) as OptionValue;
  const label = String((isRecord ? fieldOf(item, labelKey) : item) ?? '');
  return { value, label: formatLabel?.({ item, label }) ?? label };
};

/** Whether there is no value. 0 is a value. */
export const isEmptyValue = (value: unknown): value is null | undefined | '' =>
  value === null || value === undefined || value === '';

/**
 * The chosen values after a touch on one of them, in the order of the list. Values that aren't in
 * the list are removed.
 */
export const toggleValue = (
  list: readonly ListOption[],
  chosen: readonly OptionValue[],
  touched: OptionValue,
  valueKey?: string,
): OptionValue[] =>
  list
    .map((option) => getTargets(option, { valueKey }).value)
    .filter((value) => chosen.includes(value) !== (value === touched));
