import { toList } from '@/api/responses';

/** Returns a part of the home's response as a list without invalid entries, or an empty one. */
export const toHomeList = <Item extends object>(
  part: unknown,
  ...required: (keyof Item & string)[]
): Item[] => (Array.isArray(part) ? toList<Item>(part, ...required) : []);
