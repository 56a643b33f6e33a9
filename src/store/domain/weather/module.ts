import { createReducer } from '@reduxjs/toolkit';

import type { CoreRoot } from '../../core/state';
import { mergeStateById } from '../../runtime/merges';
import * as action from './actions';
import type { WeatherRecord } from './actions';
import { weatherFlow } from './flow';

export interface WeatherState {
  bySiteId: Record<string, WeatherRecord>;
}

interface Root extends CoreRoot {
  domain: { weather: WeatherState };
}

const initialState: WeatherState = { bySiteId: {} };
const noWeather: Partial<WeatherRecord> = {};

/** The weather and the air where each home stands. */
export const domainWeatherModule = {
  reducer: createReducer(initialState, (builder) =>
    builder.addCase(action.fetchWeather.success, (state, success) => {
      state.bySiteId = mergeStateById(state.bySiteId, success);
    }),
  ),
  action,
  saga: weatherFlow,
  selector: {
    getWeatherData: (state: Root): Partial<WeatherRecord> =>
      state.domain.weather.bySiteId[state.core.site.selectedSiteId ?? ''] ?? noWeather,
  },
};
