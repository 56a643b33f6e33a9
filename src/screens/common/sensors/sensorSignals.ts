import { createSelector } from '@reduxjs/toolkit';

import type { IconKey } from '@/assets/icons';
import { orExample } from '@/examples';
import { core } from '@/store/core';
import { filterBatteryLeak, toBatteryLevel, toRSSILevel } from '@/store/core/data/levels';
import type { TextKey } from '@/translations';
import { palette } from '@/view/palette';

import { RSSI_ICON } from '../signalIcons';

const { selectors } = core;
const { RSSI_LEVEL_1, RSSI_LEVEL_2, RSSI_LEVEL_3, RSSI_LEVEL_4 } = RSSI_ICON;

/** The icon, colour and text of each battery level. */
export const batteryLevels = {
  3: { icon: 'betteryLevel3', color: palette.base, label: 'is enough' },
  2: { icon: 'betteryLevel2', color: palette.base, label: 'It is decreasing a little' },
  1: { icon: 'betteryLevel1', color: palette.alarm, label: 'It is decreasing considerably' },
} as const satisfies Record<number, { icon: IconKey; color: string; label: TextKey }>;

export const signalLevels = {
  4: { icon: RSSI_LEVEL_4, label: 'Very good' },
  3: { icon: RSSI_LEVEL_3, label: 'Good' },
  2: { icon: RSSI_LEVEL_2, label: 'A little weak' },
  1: { icon: RSSI_LEVEL_1, label: 'Very weak' },
} as const satisfies Record<number, { icon: number; label: TextKey }>;

const getDeviceRecord = orExample(
  selectors.device.getDevice,
  ({ mockSensors }, state, props) =>
    mockSensors.find(({ id }) => id === props?.deviceId) ??
    selectors.device.getDevice(state, props),
);

/** Returns a sensor with the levels of its battery and its signal, or null for unknown ones. */
export const getDevice = createSelector(
  [getDeviceRecord, selectors.data.getLastDataByType, selectors.data.getHwDataByType],
  (device, lastData, hwData) => {
    // A voltage of 0 is no measurement either.
    const volts = filterBatteryLeak(lastData.battery).d || filterBatteryLeak(hwData.battery).d;
    const rssi = lastData.rssi.d;
    return {
      ...device,
      battery: volts ? toBatteryLevel(volts) : null,
      rssi: typeof rssi === 'number' ? (toRSSILevel(rssi) as keyof typeof signalLevels) : null,
    };
  },
);

/** The hub that a sensor talks to. */
export const getWifiDevice = selectors.device.getLinkedOrvel;
