import type { Action } from '@reduxjs/toolkit';
import isSame from 'fast-deep-equal';
import type { ForkEffect } from 'redux-saga/effects';
import { call, race, take } from 'typed-redux-saga';

import { every, latest, type Operation } from '@/store/runtime/flows';

import { headersOfHome } from '../flowSteps';
import type { Change, OfHome, createMachineStateActions } from './machineState';

type Headers = { siteId: string; authKey?: string };

interface Saving<Told, Saved> {
  match: (action: Action) => action is Action & { payload: Saved & { change: Change<Told> } };
}

/**
 * Asks a machine. It may take a minute to tell how it stood: `withCommands` lays over that what
 * commands have changed by then, and nothing else.
 */
export function* fetchMachineState<Answer, Told extends object, Saved>(
  ask: () => Promise<Answer>,
  save: Saving<Told, Saved>,
  isMeant: (saved: Saved) => boolean,
) {
  const changes: Change<Told>[] = [];
  const { answer } = yield* race({
    answer: call(ask),
    commands: call(function* () {
      while (true) {
        const { payload } = yield* take(save.match);
        if (isMeant(payload)) changes.push(payload.change);
      }
    }),
  });
  const withCommands = (told: Told) =>
    changes.reduce((known, change) => ({ ...known, ...change(known) }), told);
  return { answer: answer as Answer, withCommands };
}

/** A machine does what it is told at once or never: the member may have gone to bed by then. */
const COMMAND_TIMEOUT = 10_000;

/** One that has no answer yet. */
interface Order {
  what: unknown;
  /** When it was last given. */
  takenAt: number;
  outcome: Promise<{ answer?: unknown; error?: unknown }>;
}

/**
 * A home's orders leave one after the other, as they were given. Who gives the last one once more joins
 * it: it leaves once, and has its time from then on.
 */
const createCommandQueue = () => {
  const lastOrders = new Map<string, Order>();
  return function* (
    siteId: string,
    what: unknown,
    give: (order: Order) => Generator<unknown, unknown>,
  ) {
    const former = lastOrders.get(siteId);
    if (former && isSame(former.what, what)) {
      former.takenAt = Date.now();
      const { answer, error } = yield* call(() => former.outcome);
      if (error) throw error;
      return answer;
    }
    let end = (_: Awaited<Order['outcome']>) => {};
    const outcome: Order['outcome'] = new Promise((resolve) => (end = resolve));
    const order = { what, takenAt: Date.now(), outcome };
    lastOrders.set(siteId, order);
    try {
      yield* call(() => former?.outcome);
      const answer = yield* give(order);
      end({ answer });
      return answer;
    } catch (error) {
      end({ error });
      throw error;
    } finally {
      // A sign-out ends it without either.
      end({});
      if (lastOrders.get(siteId) === order) lastOrders.delete(siteId);
    }
  };
};

/** How the machines behind a service are asked and told. */
export const createMachineFlows = (serviceId: string) => {
  const enqueue = createCommandQueue();
  return {
    /** Asks the machine of the selected home. The answer stays with that home. */
    fetchFlow: <Told extends object>(
      { fetch, save }: ReturnType<typeof createMachineStateActions<Told>>,
      ask: (headers: Headers) => Promise<Told>,
    ): ForkEffect =>
      latest(fetch, function* () {
        const headers = yield* headersOfHome(serviceId);
        const { answer, withCommands } = yield* fetchMachineState(
          () => ask(headers),
          save,
          ({ siteId }) => siteId === headers.siteId,
        );
        return { siteId: headers.siteId, told: withCommands(answer) };
      }),
    /**
     * Gives a command to the machine of the home that it names, after the last one there, whatever that was
     * about. Another home's doesn't wait for it.
     */
    commandFlow: <Command extends object>(
      command: Operation<OfHome<Command>, unknown>,
      tell: (headers: Headers, command: Command, sendBefore: number) => Promise<unknown>,
    ): ForkEffect =>
      every(command, ({ siteId, ...rest }, { type }) =>
        enqueue(siteId, [type, rest], function* (order) {
          const headers = yield* headersOfHome(serviceId, siteId);
          return yield* call(
            tell,
            headers,
            rest as unknown as Command,
            order.takenAt + COMMAND_TIMEOUT,
          );
        }),
      ),
  };
};
