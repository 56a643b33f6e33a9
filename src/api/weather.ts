import { settings } from '@/config/settings';
import { sendRequest, type Query } from '@/platform/rest';

import { toRecord } from './responses';

export interface WeatherResponse {
  coord?: { lat?: number; lon?: number };
  main: { temp: number; humidity: number };
}

export interface AirQualityResponse {
  data?: { iaqi?: { pm25?: { v?: number } } };
}

const ask = async (url: string, query: Query) =>
  (await sendRequest({ method: 'GET', url, query, timeout: settings.requestTimeout })).data;

const fetchWeather = async (place: Query) => {
  const { url, appId } = settings.weather;
  const query = { appid: appId, lang: 'ja', units: 'metric', ...place };
  return toRecord<WeatherResponse>(await ask(`${url}/weather`, query), 'main');
};

export const weatherApi = {
  fetchWeather: (lat: number, lon: number) => fetchWeather({ lat, lon }),
  fetchWeatherByZipcode: (zipcode: string) => fetchWeather({ zip: `${zipcode},jp` }),
  fetchAqi: async (lat: number, lon: number) => {
    // The URL contains both values, so they must be numbers.
    if (!Number.isFinite(lat) || !Number.isFinite(lon))
      throw new Error('The coordinates are missing');
    const { url, token } = settings.airQuality;
    return toRecord<AirQualityResponse>(await ask(`${url}/feed/geo:${lat};${lon}/`, { token }));
  },
};
