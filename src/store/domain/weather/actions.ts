import type { AirQualityAnswer, WeatherAnswer } from '@/api/weather';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const actionType = { weather: toActionType('weather', 'domain') };

export interface WeatherRecord {
  /** The home's id. */
  id: string;
  openweathermap: Partial<WeatherAnswer>;
  waqi?: AirQualityAnswer['data'];
}

export const fetchWeather = toRequestActions<
  { siteId: string | null; isForce: boolean },
  WeatherRecord
>(actionType.weather.FETCH);
