import { createAction, createReducer } from '@reduxjs/toolkit';

import { isLongAgo } from '@/platform/appState/longBackground';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { CoreRoot } from '../../../core/state';

/** What a machine has told, by the home in which it stands. */
export interface MachineStates<Told extends object> {
  bySiteId: Record<string, Told & { toldAt?: number }>;
}

/**
 * What was on or off minutes ago may be the other by now: nobody knows until the machine tells again.
 * What it is set to, and what belongs to it, stays.
 */
export const forgetOldStates = createAction('domain.externalService.appliance/FORGET_OLD_STATES');

/** What a command or an answer is about: a machine of this home and of no other. */
export type OfHome<Item> = Item & { siteId: string };

/** Made from what is known by then: another part of the machine may have told something new. */
export type Change<Told> = (known: Partial<Told>) => Partial<Told>;

/** What is expected of a machine after a command, until it tells again itself. */
export type Expected<Told> = OfHome<{ change: Change<Told> }>;

/** The actions of a record that a machine tells whole, and of which commands change a part. */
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
        // A command makes nothing else younger.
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

/** What is known of the selected home's machine; nothing of another one's. */
export const ofSelectedHome = <Told extends object>(
  { bySiteId }: MachineStates<Told>,
  { core }: CoreRoot,
): Partial<Told> => bySiteId[core.site.selectedSiteId ?? ''] ?? nothing;
