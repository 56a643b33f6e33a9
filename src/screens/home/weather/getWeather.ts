import { createSelector } from '@reduxjs/toolkit';

import { svgIcons } from '@/assets/icons';
import { domain } from '@/store/domain';

import { toAQILevel } from './airQuality';
import { toWBGTLevel, toWBGTMatrixValue } from './wbgt';

/** The values of the weather panel for the selected home. Without a record, `data` is undefined. */
export const getWeather = createSelector(
  domain.selectors.weather.getWeatherData,
  ({ openweathermap, waqi, fetchedAt }) => {
    const { temp, humidity } = openweathermap?.main ?? {};
    const dust = waqi?.iaqi?.pm25?.v;
    return {
      updatedTime: fetchedAt ?? Math.floor(Date.now() / 1000),
      aqiLevel: toAQILevel(dust),
      wbgtLevel: toWBGTLevel(toWBGTMatrixValue(temp, humidity)),
      items: {
        temperature: { data: temp, icon: svgIcons.temperature, kind: 'temperature', unit: '℃' },
        humidity: { data: humidity, icon: svgIcons.humidity, kind: 'humidity', unit: '%' },
        pm25: { data: dust, icon: svgIcons.pm25, kind: 'pm2.5', unit: '㎍/㎥' },
      },
    };
  },
);
