import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';

/** What one feature brings to the store. */
export interface StoreModule {
  // Reducers of different states stand side by side here; each namespace types its whole state.
  reducer?: Reducer<never>;
  action?: object;
  saga?: ForkEffect[];
  selector?: object;
}

type Parts<Modules, Field extends keyof StoreModule> = {
  [
    Name in keyof Modules as Modules[Name] extends Record<Field, unknown> ? Name : never
  ]: Modules[Name] extends Record<Field, infer Part> ? Part : never;
};

type Combined<Modules> = {
  reducer: Reducer<{
    [Name in keyof Parts<Modules, 'reducer'>]: Parts<Modules, 'reducer'>[Name] extends Reducer<
      infer State
    >
      ? State
      : never;
  }>;
  action: Parts<Modules, 'action'>;
  saga: ForkEffect[];
  selector: Parts<Modules, 'selector'>;
};

/** Joins modules under their names. One without a reducer adds no key to the state. */
export const combineModules = <Modules extends Record<string, object>>(
  modules: Modules,
): Combined<Modules> => {
  const pick = (field: keyof StoreModule) =>
    Object.fromEntries(
      Object.entries(modules as Record<string, StoreModule>)
        .filter(([, module]) => module[field])
        .map(([name, module]) => [name, module[field]]),
    );
  const reducers = pick('reducer') as Record<string, Reducer>;
  return {
    reducer: Object.keys(reducers).length ? combineReducers(reducers) : (state = {}) => state,
    action: pick('action'),
    saga: Object.values(pick('saga') as Record<string, ForkEffect[]>).flat(),
    selector: pick('selector'),
  } as unknown as Combined<Modules>;
};
