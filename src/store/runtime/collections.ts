/** A list as a record keyed by one of the items' fields; of equal keys the last wins. */
export const toMap = <Item extends object>(
  list: readonly Item[] = [],
  key: keyof Item = 'id' as keyof Item,
): Record<string, Item> => Object.fromEntries(list.map((item) => [String(item[key]), item]));

/** The entry under the first of the keys that has one, or an empty record. */
export const toObjectByParam = <Item extends object>(
  map: Readonly<Record<string, Item>>,
  ...keys: (string | null | undefined)[]
): Item | Record<string, never> => {
  const key = keys.find((candidate) => candidate && map[candidate]);
  return (key && map[key]) || {};
};

/** Query keys of a list, as the server reads them: props[0], props[1] … */
export const toParamMap = (values: readonly string[], prefix = 'props'): Record<string, string> =>
  Object.fromEntries(values.map((value, index) => [`${prefix}[${index}]`, value]));

let collator: Intl.Collator | undefined;

/** Ascending order of names, with the numbers in them counted as numbers. */
export const sortCompare = (a: string | null | undefined, b: string | null | undefined): number => {
  // Created on first use: loading the sorting rules of a language would slow down the start.
  collator ??= new Intl.Collator('ja', { numeric: true });
  return collator.compare(a ?? '', b ?? '');
};
