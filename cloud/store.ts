import type { Clock } from './clock';
import * as resources from './resources';

type Resources = typeof resources;
type Part<Resource> = Resource extends { seeds: (clock: Clock) => infer Records } ? Records : never;
type All<Union> = (Union extends unknown ? (part: Union) => void : never) extends (
  all: infer Whole,
) => void
  ? Whole
  : never;

export type CloudStore = All<{ [Name in keyof Resources]: Part<Resources[Name]> }[keyof Resources]>;

/** Creates the initial records. Their times are relative to the cloud's time. */
export const createStore = (clock: Clock): CloudStore =>
  Object.assign(
    {},
    ...Object.values(resources).map((resource) =>
      'seeds' in resource ? resource.seeds(clock) : {},
    ),
  );
