import { createAction, createReducer } from '@reduxjs/toolkit';

import { isLongAgo } from '@/platform/appState/longBackground';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { CoreRoot } from '../../../core/state';

/** The last known state of the machines, by home. */
export interface MachineStates<Told extends object> {
  bySiteId: Record<string, Told & { toldAt?: number }>;
}

/**
 * Forgets whether machines are on if their state is minutes old, because they may have been
 * switched since. Their settings are kept.
 */
export const forgetOldStates = createAction('domain.externalService.appliance/FORGET_OLD_STATES');

/** Names the home of the machine that a command or a state belongs to. */
export type OfHome<Item> = Item & { siteId: string };

/** Computes a change from the latest known state, which may be newer than the command. */
export type Change<Told> = (known: Partial<Told>) => Partial<Told>;

/** The expected effect of a command, which is valid until the machine reports its state. */
export type Expected<Told> = OfHome<{ change: Change<Told> }>;

/** Creates the actions that fetch a machine's state, and change a part of it after a command. */
export const createMachineStateActions = <Told extends object>(name: string, place: string) => {
  const types = toActionType(name, place);
  return {
    fetch: toRequestActions<void, OfHome<{ told: Told }>>(types.FETCH, { awaited: true }),
    save: toSaveAction<Expected<Told>>(types.SAVE),
  };
};

type HomeRecordActions<Told extends object> = ReturnType<typeof createMachineStateActions<Told>>;

/** `switches` are the fields that say what is on or off. */
export const createMachineStateReducer = <Told extends object>(
  { fetch, save }: HomeRecordActions<Told>,
  switches: (keyof Told)[] = [],
) =>
  createReducer<MachineStates<Told>>({ bySiteId: {} }, (builder) => {
    const put = (state: object, siteId: string, told: Told, toldAt = Date.now()) => ({
      bySiteId: { ...(state as MachineStates<Told>).bySiteId, [siteId]: { ...told, toldAt } },
    });
    builder
      .addCase(fetch.success, (state, { payload: { siteId, told } }) => put(state, siteId, told))
      .addCase(save, (state, { payload: { siteId, change } }) => {
        const known = (state as MachineStates<Told>).bySiteId[siteId];
        // The rest of the state is as old as before the command.
        return put(state, siteId, { ...known, ...change(known ?? {}) } as Told, known?.toldAt);
      })
      .addCase(forgetOldStates, (state) => {
        for (const told of Object.values((state as MachineStates<Told>).bySiteId)) {
          if (!isLongAgo(told.toldAt ?? 0)) continue;
          for (const name of [...switches, 'toldAt'] as const) delete told[name];
        }
      });
  });

const nothing = {};

/** The known state of the selected home's machine, or an empty record. */
export const ofSelectedHome = <Told extends object>(
  { bySiteId }: MachineStates<Told>,
  { core }: CoreRoot,
): Partial<Told> => bySiteId[core.site.selectedSiteId ?? ''] ?? nothing;
