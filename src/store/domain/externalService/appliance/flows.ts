import type { ForkEffect } from 'redux-saga/effects';
import { call } from 'typed-redux-saga';

import { inOrder, latest, type Operation } from '@/store/runtime/flows';

import { headersOfHome } from '../flowSteps';
import type { OfHome } from './homeRecord';

type Headers = { siteId: string; authKey?: string };

/** How the machines behind a service are asked and told. */
export const createMachineFlows = (serviceId: string) => ({
  /** Asks the machine of the selected home. The answer stays with that home. */
  asking: <Told>(
    fetch: Operation<void, OfHome<{ told: Told }>>,
    ask: (headers: Headers) => Promise<Told>,
  ): ForkEffect =>
    latest(fetch, function* () {
      const headers = yield* headersOfHome(serviceId);
      return { siteId: headers.siteId, told: yield* call(ask, headers) };
    }),
  /** Gives a command to the machine of the home that it names. */
  telling: <Command extends object>(
    command: Operation<OfHome<Command>, unknown>,
    tell: (headers: Headers, command: Command) => Promise<unknown>,
  ): ForkEffect =>
    inOrder(command, function* ({ siteId, ...rest }) {
      const headers = yield* headersOfHome(serviceId, siteId);
      return yield* call(tell, headers, rest as unknown as Command);
    }),
});
