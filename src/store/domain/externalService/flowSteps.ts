import type { Action } from '@reduxjs/toolkit';
import type { ForkEffect } from 'redux-saga/effects';
import { put, select } from 'typed-redux-saga';

import { every, on } from '@/store/runtime/flows';

import { selector as siteSelectors } from '../../core/site/selectors';
import { fetchServices } from '../service/service/actions';
import { selector as externalSelectors } from './external/selectors';

/** Sends a request after each answer about the selected home. One about another home is too late. */
export const afterHomeResponse = (toRequest: () => Action): ForkEffect =>
  every(on(fetchServices.success), function* ({ parentId }) {
    const siteId = yield* select(siteSelectors.getSelectedSiteId);
    if (parentId === siteId) yield* put(toRequest());
  });

/**
 * Runs a reading and keeps what it brings under the home that was selected when it left. For a home
 * that the member has left meanwhile nothing is kept. The reading succeeds all the same: other
 * flows wait for it.
 */
export const keepForHome = <Payload, Result>(
  read: (payload: Payload) => Generator<unknown, Result>,
  keep: (homeId: string, result: Result) => { type: string },
) =>
  function* (payload: Payload): Generator<unknown, Result> {
    const homeId = yield* select(siteSelectors.getSelectedSiteId);
    const result = yield* read(payload);
    const isThere = homeId !== null && homeId === (yield* select(siteSelectors.getSelectedSiteId));
    if (isThere) yield* put(keep(homeId, result));
    return result;
  };

/**
 * What opens a service for a home: without more, for the selected one. The stored link is that of
 * the former home until the new one's are there, and with its key nothing may leave.
 */
export function* headersOfHome(serviceId: string, siteId?: string) {
  const homeId = siteId ?? (yield* select(siteSelectors.getSelectedSiteId));
  const link = yield* select(externalSelectors.getExternalInfo, { serviceId });
  if (!homeId || link.siteId !== homeId) throw new Error('The home has no link to the service');
  return { siteId: homeId, authKey: link.authKey };
}
