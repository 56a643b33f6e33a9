import { toList } from '@/api/responses';

/** A part of the home's answer as a list: a missing one is empty, and unusable entries are left out. */
export const toHomeList = <Item extends object>(
  part: unknown,
  ...required: (keyof Item & string)[]
): Item[] => (Array.isArray(part) ? toList<Item>(part, ...required) : []);
