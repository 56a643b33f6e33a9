import type { ForkEffect } from 'redux-saga/effects';
import { call, race, take } from 'typed-redux-saga';

import { inOrder, latest, type Operation } from '@/store/runtime/flows';

import { headersOfHome } from '../flowSteps';
import type { OfHome, toHomeRecordActions } from './homeRecord';

type Headers = { siteId: string; authKey?: string };

/** How the machines behind a service are asked and told. */
export const createMachineFlows = (serviceId: string) => ({
  /**
   * Asks the machine of the selected home. The answer stays with that home. A machine may take a
   * minute to tell how it stood: what commands have changed by then holds over what it says.
   */
  asking: <Told extends object>(
    { fetch, save }: ReturnType<typeof toHomeRecordActions<Told>>,
    ask: (headers: Headers) => Promise<Told>,
  ): ForkEffect =>
    latest(fetch, function* () {
      const headers = yield* headersOfHome(serviceId);
      const changes: ((known: Partial<Told>) => Partial<Told>)[] = [];
      const { answer } = yield* race({
        answer: call(ask, headers),
        commands: call(function* () {
          while (true) {
            const { payload } = yield* take(save.match);
            if (payload.siteId === headers.siteId) changes.push(payload.change);
          }
        }),
      });
      const told = changes.reduce((known, change) => ({ ...known, ...change(known) }), answer!);
      return { siteId: headers.siteId, told };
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
