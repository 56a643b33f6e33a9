import { env } from '@/config/env';
import type { Method } from '@/platform/rest';

/** No member's phone does this. */
const load = () => import('./lazyExamples');

/** What a server would say; nothing to a request that has to go out. */
export const findExampleResponse = async (method: Method, path: string) =>
  (await load()).findExampleResponse(method, path);

type Examples = typeof import('./screens');

let loaded: Examples | undefined;

/** Before the first screen, so that selectors needn't wait. */
export const loadExamples = async () => {
  if (env.isMockMode) loaded = (await load()).screens;
};

/** Puts an example in the place of what a selector gives, as long as testers want one. */
export const orExample =
  <Args extends unknown[], Value>(
    select: (...args: Args) => Value,
    toExample: (examples: Examples, ...args: Args) => NoInfer<Value>,
  ) =>
  (...args: Args): Value =>
    env.isMockMode && loaded ? toExample(loaded, ...args) : select(...args);
