import type { TamsenForecast, TamsenPoint } from '@/api/tamsenEnergy';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

const place = 'domain.externalService.tamsen_energy';
const cardTypes = toActionType('card', place);
const forecastTypes = toActionType('forecast', `${place}.electricity.analysis`);
const pointTypes = toActionType('point', `${place}.point`);

/** The home that a record is about. */
export type OfHome<Item> = Item & { homeId?: string };

export const fetchCardDatas = toRequestActions(
  toRequestTypes(cardTypes.typePrefix, 'FETCH_CARD_DATAS'),
);
export const fetchForecast = toRequestActions<string, TamsenForecast>(forecastTypes.FETCH, {
  awaited: true,
});
export const fetchPoint = toRequestActions<string, TamsenPoint>(pointTypes.FETCH, {
  awaited: true,
});

export const saveForecast = toSaveAction<OfHome<TamsenForecast>>(forecastTypes.SAVE);
export const savePoint = toSaveAction<OfHome<TamsenPoint>>(pointTypes.SAVE);
