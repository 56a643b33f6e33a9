import type { ForkEffect } from 'redux-saga/effects';
import { call, select } from 'typed-redux-saga';

import { apiClients } from '@/api/apiClients';
import { latest, NOTHING } from '@/store/runtime/flows';
import { sendTogether } from '@/store/runtime/sending';

import { DOMAIN_CONSTANT } from '../../constant';
import { afterHomeAnswer, headersOfHome, keepForHome } from '../flowSteps';
import * as action from './actions';
import { tamsenEnergySelectors as selectors } from './selectors';

const { tamsenEnergy } = apiClients;
const { TAMSEN_ENERGY } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

export const tamsenEnergyFlow: ForkEffect[] = [
  afterHomeAnswer(action.fetchCardDatas.request),
  latest(action.fetchCardDatas, function* () {
    const [card] = yield* select(selectors.getItemList);
    if (!card?.siteId) return NOTHING;
    const { siteId } = card;
    yield* sendTogether(action.fetchForecast.request(siteId), action.fetchPoint.request(siteId));
    return undefined;
  }),
  latest(
    action.fetchForecast,
    keepForHome(
      function* (siteId: string) {
        return yield* call(tamsenEnergy.fetchForecast, siteId, yield* headersOfHome(TAMSEN_ENERGY));
      },
      (homeId, forecast) => action.saveForecast({ ...forecast, homeId }),
    ),
  ),
  latest(
    action.fetchPoint,
    keepForHome(
      function* (siteId: string) {
        return yield* call(tamsenEnergy.fetchPoint, siteId, yield* headersOfHome(TAMSEN_ENERGY));
      },
      (homeId, point) => action.savePoint({ ...point, homeId }),
    ),
  ),
];
