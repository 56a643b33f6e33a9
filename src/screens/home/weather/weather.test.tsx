import { screen } from '@testing-library/react-native';

import type { SiteRecord } from '@/api/site';
import { core } from '@/store/core';
import { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { mount } from '@/view/testing/mount';

import { toAQILevel } from './airQuality';
import { toWBGTLevel, toWBGTMatrixValue } from './wbgt';
import { WeatherCard } from './WeatherCard';

test.each([
  [25, 50, 22, 1],
  [28.7, 70, 27, 2],
  [32, 77, 31, 4],
  [31, 70, 30, 3],
  [41, 10, 100, 4],
  [20.9, 90, 0, 0],
  [21, 19, 15, 1],
  [40, 104, 44, 4],
  [40, 105, 44, 4],
  [40, 24, 29, 3],
  [undefined, 50, 0, 0],
  [30, undefined, 0, 0],
])('at %s ℃ and %s %%, WBGT is %s, level %s', (temperature, humidity, value, level) => {
  expect(toWBGTMatrixValue(temperature, humidity)).toBe(value);
  expect(toWBGTLevel(value)).toBe(level);
});

test('maps PM2.5 values to six levels', () => {
  const values = [undefined, 0, 15, 15.1, 40, 65, 150, 250, 251, NaN];
  expect(values.map((value) => toAQILevel(value))).toEqual([1, 1, 1, 2, 2, 3, 4, 5, 6, 1]);
});

const draw = (weather?: { temp: number; humidity: number; pm25: number }, city?: string) => {
  const { store } = createAppStore();
  const site = { id: 's1', attribute: { address: { city } } } as SiteRecord;
  store.dispatch(core.actions.site.fetchSites.success({ s1: site }));
  store.dispatch(core.actions.site.saveSelectedSiteId('s1'));
  if (weather) {
    const { temp, humidity, pm25 } = weather;
    store.dispatch(
      domain.actions.weather.fetchWeather.success({
        id: 's1',
        openweathermap: { main: { temp, humidity } },
        waqi: { iaqi: { pm25: { v: pm25 } } },
        fetchedAt: new Date(2026, 11, 22, 18, 40).getTime() / 1000,
      }),
    );
  }
  mount(<WeatherCard />, { store });
};

test('shows the weather, the time of its update and the levels', () => {
  draw({ temp: 23.25, humidity: 52, pm25: 41 }, 'みなと市');
  for (const text of [
    /みなと市.*12月22日 18:40更新/,
    '23.3℃',
    '52%',
    '41㎍/㎥',
    '注意',
    'やや多い',
  ])
    expect(screen.getByText(text)).toBeOnTheScreen();
});

test('shows readings of zero', () => {
  draw({ temp: 0, humidity: 40, pm25: 0 });
  expect(screen.getByText('0℃')).toBeOnTheScreen();
  expect(screen.getByText('0㎍/㎥')).toBeOnTheScreen();
});

test('shows dashes without a weather record', () => {
  draw(undefined, 'みなと市');
  expect(screen.getAllByText('ー')).toHaveLength(5);
});
