import { createSelector } from '@reduxjs/toolkit';

import type { DeviceRecord } from '@/api/device';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { sortCompare } from '@/store/runtime/collections';

const { getMappedDevices, getOrvelList, getTouchList } = core.selectors.device;
const { CORVANE_LUMADEX } = domain.constant.EXTERNAL_SERVICE.TYPE;
const { getLinksOfHome } = domain.selectors.externalService.external;

export const sortByName = (devices: readonly DeviceRecord[]) =>
  [...devices].sort((a, b) => sortCompare(a.name, b.name));

const toIds = (devices: readonly DeviceRecord[]) => sortByName(devices).map(({ id }) => id);

export const getOrvelIds = createSelector(getOrvelList, toIds);

/** Also those whose hub has gone: they still belong to the home. */
export const getUnconnectedTouchIds = createSelector(
  [getTouchList, getOrvelList],
  (sensors, hubs) =>
    toIds(sensors.filter(({ parentId }) => !hubs.some(({ id }) => id === parentId))),
);

export const getTouchIdsOfOrvel = createSelector(getMappedDevices, toIds);

/** The services that the home is linked to. The utility's own comes with the sign-in, and stays. */
export const getExternalServiceIds = createSelector(getLinksOfHome, (links) =>
  Object.entries(links)
    .filter(([serviceId, { authKey }]) => authKey && serviceId !== CORVANE_LUMADEX)
    .map(([serviceId]) => serviceId),
);
