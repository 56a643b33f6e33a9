import { call, select } from 'typed-redux-saga';

import type { DrDemand } from '@/api/energyservice/dr';
import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import type { Query } from '@/platform/rest';
import { toMap } from '@/store/runtime/collections';
import { latest } from '@/store/runtime/flows';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, staySilent } from '../asyncSagas';
import { toMonth } from './month';
import { drDemandSelectors } from './selectors';
import { drDemandSlice, type MonthAnswer, type MonthRequest } from './slices';

const { fetchDrDemands, fetchDrDemandsForChangeMonth, fetchDrDemandsForPopup } =
  drDemandSlice.actions;

const PAGE_SIZE = 400;

/** All demands of a month, or a failure: a part of them would look like the whole. */
function* fetchDemandMonth({
  payload: { selectedDate, params },
}: {
  payload: MonthRequest;
}): Generator<unknown, MonthAnswer> {
  const month = toMonth(selectedDate);
  const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
  const before = yield* select(drDemandSelectors.drDemandMap);
  const query: Query = { ...month, limit: PAGE_SIZE, sort: '-start', ...params };
  const items: DrDemand[] = [];
  do {
    const page = yield* call(energyserviceApi.dr.fetchDrDemands, headers, { ...query });
    items.push(...page.items);
    query.offset = page.nextToken;
  } while (query.offset !== null && query.offset !== undefined);

  // The list may have been made before the member joined.
  const now = yield* select(drDemandSelectors.drDemandMap);
  const joined = Object.values(now).filter(
    ({ drDemandId, accepted }) => accepted === 1 && before[drDemandId]?.accepted === 0,
  );
  return {
    demands: { ...toMap(items, 'drDemandId'), ...toMap(joined, 'drDemandId') },
    ...(!params && { month }),
  };
}

const toMonthFlow = { worker: fetchDemandMonth, errorHandler: staySilent };

export const drDemandFlow = createAsyncSagas(drDemandSlice.actions, [
  { pattern: fetchDrDemands.type, ...toMonthFlow },
  { pattern: fetchDrDemandsForChangeMonth.type, ...toMonthFlow, takeForkEffect: latest },
  { pattern: fetchDrDemandsForPopup.type, ...toMonthFlow, takeForkEffect: latest },
]);
