import { createSelector } from '@reduxjs/toolkit';

import type { DeviceRecord } from '@/api/device';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { sortCompare } from '@/store/runtime/collections';
import { dateTime } from '@/translations/dateTime';

const { getMappedDevices, getOrvelList, getTouchList } = core.selectors.device;
const { getAllLastDataByType } = core.selectors.data;
const { CORVANE_LUMADEX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;
const { getLinksOfHome } = domain.selectors.externalService.external;

export const sortByName = (devices: readonly DeviceRecord[]) =>
  [...devices].sort((a, b) => sortCompare(a.name, b.name));

const toIds = (devices: readonly DeviceRecord[]) => sortByName(devices).map(({ id }) => id);

export const getOrvelIds = createSelector(getOrvelList, toIds);

/** Includes sensors whose hub was deleted, because they still belong to the home. */
export const getUnconnectedTouchIds = createSelector(
  [getTouchList, getOrvelList],
  (sensors, hubs) =>
    toIds(sensors.filter(({ parentId }) => !hubs.some(({ id }) => id === parentId))),
);

export const getTouchIdsOfOrvel = createSelector(getMappedDevices, toIds);

/** Whether the levels of batteries and signals are all older than today. */
export const lacksDataOfToday = (state: Parameters<typeof getAllLastDataByType>[0]) => {
  const today = dateTime().startOf('day').unix();
  const sensors = getAllLastDataByType(state);
  const isOfToday = ({ battery, rssi }: (typeof sensors)[number]) =>
    [battery, rssi].some(({ ts = 0 }) => ts >= today);
  return sensors.length > 0 && !sensors.some(isOfToday);
};

/** The services that the home is linked to, except the utility's own, whose link always stays. */
export const getExternalServiceIds = createSelector(getLinksOfHome, (links) =>
  Object.entries(links)
    .filter(([serviceId, { authKey }]) => authKey && serviceId !== CORVANE_LUMADEX)
    .map(([serviceId]) => serviceId),
);
