import type { Action } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { call, race, take } from 'typed-redux-saga';

import { inOrder, latest, type Operation } from '@/store/runtime/flows';

import { headersOfHome } from '../flowSteps';
import type { Change, OfHome, toHomeRecordActions } from './homeRecord';

type Headers = { siteId: string; authKey?: string };

interface Saving<Told, Saved> {
  match: (action: Action) => action is Action & { payload: Saved & { change: Change<Told> } };
}

/**
 * Asks a machine. It may take a minute to tell how it stood: `withCommands` lays over that what
 * commands have changed by then, and nothing else.
 */
export function* askMachine<Answer, Told extends object, Saved>(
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
const PATIENCE = 10_000;

/** The moment after which an order doesn't leave any more. */
export const toLeavesBy = (takenAt: number) => takenAt + PATIENCE;

/** Whatever is about the same home happens in the order in which it was wanted. */
const createTurns = () => {
  const ends = new Map<string, Promise<void>>();
  return function* <Result>(siteId: string, work: () => Generator<unknown, Result>) {
    const former = ends.get(siteId);
    let end = () => {};
    ends.set(siteId, new Promise((resolve) => (end = resolve)));
    try {
      yield* call(() => former);
      return yield* work();
    } finally {
      end();
    }
  };
};

/** How the machines behind a service are asked and told. */
export const createMachineFlows = (serviceId: string) => {
  const inTurn = createTurns();
  return {
    /** Asks the machine of the selected home. The answer stays with that home. */
    asking: <Told extends object>(
      { fetch, save }: ReturnType<typeof toHomeRecordActions<Told>>,
      ask: (headers: Headers) => Promise<Told>,
    ): ForkEffect =>
      latest(fetch, function* () {
        const headers = yield* headersOfHome(serviceId);
        const { answer, withCommands } = yield* askMachine(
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
    telling: <Command extends object>(
      command: Operation<OfHome<Command>, unknown>,
      tell: (headers: Headers, command: Command, leavesBy: number) => Promise<unknown>,
    ): ForkEffect =>
      inOrder(
        command,
        ({ siteId, ...rest }, _, takenAt) =>
          inTurn(siteId, function* () {
            const headers = yield* headersOfHome(serviceId, siteId);
            return yield* call(tell, headers, rest as unknown as Command, toLeavesBy(takenAt));
          }),
        { by: ({ siteId }) => siteId },
      ),
  };
};
