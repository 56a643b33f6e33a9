import { dateTime } from '@/translations/dateTime';

import { toAirDay, toComfortLevelDataOf30min, toStrip } from './airDay';
import { COMFORT, toWBGTMatrixValue } from './comfort';

const { COMFORT: FINE, NORMAL, MOLD, VIRUS, HEATSTROKE } = COMFORT.LEVEL;

test.each([
  [22, 65, FINE],
  [30, 80, MOLD],
  [10, 40, VIRUS],
  [25.9, 55, NORMAL],
  [42, 10, HEATSTROKE],
  [0.5, 50, NORMAL],
  [-3, 50, NORMAL],
  // The ends of the table.
  [29, 3, VIRUS],
  [30, 3, NORMAL],
  [35, 3, HEATSTROKE],
  [10, 104, NORMAL],
  [41, 95, MOLD],
  [41, 94, HEATSTROKE],
  // A value is missing. 0 ℃ counts as missing.
  [0, 50, 0],
  [22, undefined, 0],
  [22, null, 0],
])('%d ℃ with %s %% is level %d', (temperature, humidity, level) => {
  expect(toWBGTMatrixValue(temperature, humidity)).toBe(level);
});

const selectedDate = dateTime('2026-12-21').unix();
const toLine = (values: (number | null)[]) =>
  values.map((d, index) => ({ ts: selectedDate + index * 1800, d }));

test('colours a cell by its half hour, and makes it transparent if a value is missing', () => {
  const cells = toComfortLevelDataOf30min({
    dayDataByType: { temperature: toLine([22, 22, 30]), humidity: toLine([65, null, 80, 80]) },
    selectedDate,
  });
  expect(cells.map(({ svg }) => svg?.fill)).toEqual([
    COMFORT.COLOR[FINE],
    'transparent',
    COMFORT.COLOR[MOLD],
    'transparent',
    'transparent',
  ]);
  expect(cells.at(-1)!.ts).toBe(selectedDate + 24 * 3600);
});

test('leaves the cells empty for the rest of a day that has only begun', () => {
  const line = toLine([20, 22, 30]);
  const dayDataByType = { temperature: line, humidity: line };
  const strip = toStrip(toComfortLevelDataOf30min({ dayDataByType, selectedDate }));
  expect(strip).toHaveLength(48);
  expect(strip[0]!.ts).toBe(selectedDate + 1800);
  expect(strip.slice(3).every(({ d }) => d === undefined)).toBe(true);
});

test('leaves out types without data for the day', () => {
  const none = { battery: {}, rssi: {}, temperature: {}, humidity: {}, acceleration: {} };
  const co2 = { [selectedDate]: { ts: selectedDate, period: 'day', datas: [] } };
  const day = toAirDay({ ...none, magnetic: {}, sniffer: {}, co2 }, selectedDate);
  expect(Object.keys(day)).toEqual(['co2', 'comfort']);
  expect(day.comfort).toEqual([{ ts: selectedDate + 24 * 3600, d: null }]);
});
