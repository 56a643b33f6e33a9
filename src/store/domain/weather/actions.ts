import type { AirQualityAnswer, WeatherAnswer } from '@/api/weather';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

export const actionType = { weather: toActionType('weather', 'domain') };

export interface WeatherRecord {
  /** The home's id. */
  id: string;
  openweathermap: WeatherAnswer;
  waqi?: AirQualityAnswer['data'];
  /** When it was asked for, in Unix seconds. */
  fetchedAt: number;
}

/** The home in the payload is only for whoever reads the log: the selected one counts. */
export const fetchWeather = toRequestActions<
  { siteId: string | null; isForce: boolean },
  WeatherRecord
>(actionType.weather.FETCH);
