import type { ForkEffect } from 'redux-saga/effects';
import { call, select } from 'typed-redux-saga';

import { inOrder, latest, type Operation } from '@/store/runtime/flows';

import type { createGroupSelectors } from '../group';
import type { OfHome } from './homeRecord';

type LinkSelectors = Pick<ReturnType<typeof createGroupSelectors>, 'getHeaders'>;
type Key = { siteId: string; authKey: string };

/**
 * What opens the machine of a home; without one named, that of the selected home. Where there is no
 * such link the request fails before it leaves: no machine hears what was meant for another home's.
 */
export function* takeKey(
  { getHeaders }: LinkSelectors,
  forSiteId?: string,
): Generator<unknown, Key> {
  const { siteId, authKey } = yield* select(getHeaders);
  if (!siteId || !authKey || (forSiteId && forSiteId !== siteId)) {
    throw new Error('The home has no link to this service');
  }
  return { siteId, authKey };
}

/** How the machines behind one link are asked and told. */
export const createMachineFlows = (link: LinkSelectors) => ({
  /** Asks the machine of the selected home. The answer stays with that home. */
  asking: <Told>(
    fetch: Operation<void, OfHome<{ told: Told }>>,
    ask: (key: Key) => Promise<Told>,
  ): ForkEffect =>
    latest(fetch, function* () {
      const key = yield* takeKey(link);
      return { siteId: key.siteId, told: yield* call(ask, key) };
    }),
  /** Gives a command to the machine of the home that it names. */
  telling: <Command extends object>(
    command: Operation<OfHome<Command>, unknown>,
    tell: (key: Key, command: Command) => Promise<unknown>,
  ): ForkEffect =>
    inOrder(command, function* ({ siteId, ...rest }) {
      const key = yield* takeKey(link, siteId);
      return yield* call(tell, key, rest as unknown as Command);
    }),
});
