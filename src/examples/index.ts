import { env } from '@/config/env';
import type { Method } from '@/platform/rest';

/** Loads the examples, which never happens on members' phones. */
const load = () => import('./lazyExamples');

/** Returns the example of a response, or undefined if the request has to be sent. */
export const findExampleResponse = async (method: Method, path: string) =>
  (await load()).findExampleResponse(method, path);

type Examples = typeof import('./screens');

let loaded: Examples | undefined;

/** Runs before the first screen renders, because selectors can't wait. */
export const loadExamples = async () => {
  if (env.isMockMode) loaded = (await load()).screens;
};

/** Returns a selector that returns an example while testers have switched examples on. */
export const orExample =
  <Args extends unknown[], Value>(
    select: (...args: Args) => Value,
    toExample: (examples: Examples, ...args: Args) => NoInfer<Value>,
  ) =>
  (...args: Args): Value =>
    env.isMockMode && loaded ? toExample(loaded, ...args) : select(...args);
