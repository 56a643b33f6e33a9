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
 * Fetches a machine's state. The response may take a minute: `withCommands` applies to it the
 * changes of commands that were sent in the meantime.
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

/** Milliseconds to send a command. Later, the member may have gone to bed. */
const COMMAND_TIMEOUT = 10_000;

/** A command without a response yet. */
interface Order {
  what: unknown;
  /** When the member last gave the command. */
  takenAt: number;
  outcome: Promise<{ answer?: unknown; error?: unknown }>;
}

/**
 * Sends a home's commands one after the other. Giving the last command again doesn't send it twice,
 * but restarts its timeout.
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
      // A sign-out cancels the command without a result or an error.
      end({});
      if (lastOrders.get(siteId) === order) lastOrders.delete(siteId);
    }
  };
};

/** Creates the flows that read and control the machines of a service. */
export const createMachineFlows = (serviceId: string) => {
  const enqueue = createCommandQueue();
  return {
    /** Fetches the state of the selected home's machine, and stores it for that home. */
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
     * Sends a command to the machine of the home that the command names, after all earlier ones for
     * that home. It doesn't wait for other homes' commands.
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
