import { createReducer } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import type { AirQualityResponse, WeatherResponse } from '@/api/weather';
import { toActionType } from '@/store/runtime/actionTypes';
import { createCacheCaller } from '@/store/runtime/cacheCaller';
import { every, latest, on } from '@/store/runtime/flows';
import { mergeStateById } from '@/store/runtime/merges';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import { fetchSites, updateSite } from '../../core/site/actions';
import { selector as siteSelectors } from '../../core/site/selectors';
import type { CoreRoot } from '../../core/state';

interface WeatherRecord {
  /** The home's id. */
  id: string;
  openweathermap: WeatherResponse;
  waqi?: AirQualityResponse['data'];
  /** When it was asked for, in Unix seconds. */
  fetchedAt: number;
}

interface Root extends CoreRoot {
  domain: { weather: { bySiteId: Record<string, WeatherRecord> } };
}

const initialState: Root['domain']['weather'] = { bySiteId: {} };
const noWeather: Partial<WeatherRecord> = {};

const actionType = { weather: toActionType('weather', 'domain') };

/** The home in the payload is only for whoever reads the log: the selected one counts. */
export const fetchWeather = toRequestActions<
  { siteId: string | null; isForce: boolean },
  WeatherRecord
>(actionType.weather.FETCH);

/** A request that is due. Only such a one may take the place of one that runs. */
const due = toSaveAction(`${actionType.weather.typePrefix}DUE`);

const HOUR = 3_600_000;

/** One for all homes: another home brings a forced request with it. */
const throttle = createCacheCaller(3 * HOUR);

/** What couldn't be had is due at the next request. */
function* askAgain() {
  throttle.clear();
}

const getZipcode = (state: Parameters<typeof siteSelectors.getSelectedSiteAddress>[0]) =>
  siteSelectors.getSelectedSiteAddress(state).zipcode;

/** 123-4567, with or without the line in between. */
const toZipText = (zipcode: string) => `${zipcode.slice(0, 3)}-${zipcode.slice(-4)}`;

/** Where the selected home stood when somebody last began or ended a change of it. */
let formerZipcode: string | null | undefined;

/** The weather and the air where each home stands. */
export const domainWeatherModule = {
  reducer: createReducer(initialState, (builder) =>
    builder.addCase(fetchWeather.success, (state, success) => {
      state.bySiteId = mergeStateById(state.bySiteId, success);
    }),
  ),
  action: { actionType, fetchWeather },
  saga: [
    every(on(fetchWeather.request), function* ({ isForce }) {
      if (!(yield* select(getZipcode)) || !throttle.isRequestTarget(isForce)) return;
      throttle.setCache();
      yield* put(due());
    }),
    latest({ ...fetchWeather, request: due, onFailure: askAgain }, function* () {
      const { id = '', latitude, longitude } = yield* select(siteSelectors.getSelectedSite);
      const zipcode = yield* select(getZipcode);
      const { weather } = apiClients;
      const openweathermap =
        latitude && longitude
          ? yield* call(weather.fetchWeather, latitude, longitude)
          : yield* call(weather.fetchWeatherByZipcode, toZipText(zipcode ?? ''));
      const { lat = NaN, lon = NaN } = openweathermap.coord ?? {};
      // The weather is worth knowing without the air, and old air says nothing of today's.
      const air = yield* call(() => weather.fetchAqi(lat, lon).catch(() => undefined));
      return { id, openweathermap, waqi: air?.data, fetchedAt: Math.floor(Date.now() / 1000) };
    }),
    // Somebody who has moved sees the weather of the new place at once, whoever has written it down.
    every(on(fetchSites.request, updateSite.request), function* () {
      formerZipcode = yield* select(getZipcode);
    }),
    every(on(fetchSites.success, updateSite.success), function* () {
      const zipcode = yield* select(getZipcode);
      const hasMoved = zipcode !== formerZipcode;
      formerZipcode = zipcode;
      if (!hasMoved) return;
      const siteId = yield* select(siteSelectors.getSelectedSiteId);
      yield* put(fetchWeather.request({ siteId, isForce: true }));
    }),
  ],
  selector: {
    getWeatherData: (state: Root): Partial<WeatherRecord> =>
      state.domain.weather.bySiteId[state.core.site.selectedSiteId ?? ''] ?? noWeather,
  },
};
