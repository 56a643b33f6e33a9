import { createSelector } from '@reduxjs/toolkit';

type Selectors = Record<string, (state: never) => unknown>;

/** The state in which all of them find what they need. */
type StateOf<Parts extends Selectors> = {
  [Name in keyof Parts]: (state: Parameters<Parts[Name]>[0]) => void;
}[keyof Parts] extends (state: infer State) => void
  ? State
  : never;

/** What each selector gives, under its name. The record stays the same while all of them do. */
export const combineSelectors = <Parts extends Selectors>(parts: Parts) => {
  const names = Object.keys(parts);
  const toRecord = (...values: unknown[]) =>
    Object.fromEntries(names.map((name, index) => [name, values[index]]));
  const selectors = Object.values(parts) as unknown as ((state: unknown) => unknown)[];
  return createSelector(selectors, toRecord) as unknown as (state: StateOf<Parts>) => {
    [Name in keyof Parts]: ReturnType<Parts[Name]>;
  };
};
