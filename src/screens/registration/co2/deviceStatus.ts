import { createSelector } from '@reduxjs/toolkit';

import type { SensorDatum } from '@/api/data';
import type { IconKey } from '@/assets/icons';
import { RSSI_ICON } from '@/screens/common/signalIcons';
import { domain } from '@/store/domain';
import { dateTime, t } from '@/translations';
import { palette } from '@/view/palette';

const { RSSI_LEVEL_0, RSSI_LEVEL_4 } = RSSI_ICON;
const { getDataByType, getLastDataByType, getRealtimeByType } = domain.selectors.data;

const HALF_HOUR = 30;
/** In minutes. A sensor without a newer value is disconnected. */
const FRESH = 15;

type Days = Record<string, { datas: SensorDatum[] } | undefined>;

/** The status of a CO2 sensor. It depends on the current minute. */
export const getDeviceStatus = createSelector(
  [getDataByType, getLastDataByType, getRealtimeByType, () => dateTime().startOf('minute').unix()],
  (data, lastData, { status }, minute) => {
    const isConnected = hasFreshValue(data.co2, minute);
    return {
      lastData: { ts: toLastTime(lastData.co2) },
      battery: { d: status.d, icon: toBatteryIcon(status.d), color: toBatteryColor(status.d) },
      rssi: { d: isConnected, icon: isConnected ? RSSI_LEVEL_4 : RSSI_LEVEL_0 },
    };
  },
);

/** A record's `ts` is the end of its half hour, so the last 15 minutes can be in two records. */
const hasFreshValue = (days: Days, now: number) => {
  const minute = dateTime.unix(now).minute();
  const start = now - (minute % HALF_HOUR) * 60;
  const today = dateTime.unix(now).startOf('day');
  const records = [today, today.add(1, 'day')].flatMap((day) => days[day.unix()]?.datas ?? []);
  const toMinutes = (stamp: number) =>
    records.find(({ ts }) => ts === stamp)?.dd ?? Array<number>(HALF_HOUR).fill(-1);
  const minutes = [...toMinutes(start), ...toMinutes(start + HALF_HOUR * 60)];
  const from = (minute % HALF_HOUR) + HALF_HOUR - FRESH;
  return minutes.slice(from, from + FRESH).some((value) => value >= 0);
};

const toLastTime = ({ ts, dd }: Partial<SensorDatum>) =>
  ts ? ts + ((dd ?? []).findLastIndex((value) => value >= 0) + 1 - HALF_HOUR) * 60 : null;

const toBatteryIcon = (percent = 0): IconKey => {
  if (percent >= 90) return 'betteryLevel3';
  return percent >= 60 ? 'betteryLevel2' : 'betteryLevel1';
};

const toBatteryColor = (percent = 100) => (percent <= 20 ? palette.alarm : palette.base);

/** The battery level in percent. Below 100, it is approximate. */
export const toBatteryLabel = (percent?: number) => {
  if (percent === undefined) return '?';
  return percent === 100 ? '100' : t('About number', { number: percent });
};
