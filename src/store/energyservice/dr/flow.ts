import { call, put, select } from 'typed-redux-saga';

import type { DrDemand } from '@/api/energyservice/dr';
import { energyserviceApi } from '@/api/energyservice/energyserviceApi';
import type { Query } from '@/platform/rest';
import { toMap } from '@/store/runtime/collections';
import { latest } from '@/store/runtime/flows';

import { corvaneLumadexModule } from '../../domain/externalService/corvaneLumadex/module';
import { createAsyncSagas, staySilent } from '../asyncSagas';
import { ENERGYSERVICE_CONSTANT } from '../constant';
import { localPushSlice } from '../notification/slice';
import { toLocalPushParams } from '../notification/toLocalPushParams';
import { showDialog } from '../ui/dialog';
import { getDrStatus, getDrType, toDrDemand } from './demand';
import { drDialogMap } from './drDialogMap';
import { toMonth } from './month';
import { drDemandSelectors } from './selectors';
import { drDemandSlice, type MonthAnswer, type MonthRequest } from './slices';

const {
  fetchDrDemands,
  fetchDrDemandsForChangeMonth,
  fetchDrDemandsForPopup,
  acceptDrDemand,
  showDrDialog,
} = drDemandSlice.actions;

const { ACCEPTED } = ENERGYSERVICE_CONSTANT.DR.DEMAND.ACCEPTED;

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

  // The list may have been made before the member joined, even before the phone knew the demand.
  const now = yield* select(drDemandSelectors.drDemandMap);
  const joined = Object.values(now).filter(
    ({ drDemandId, accepted }) =>
      accepted === ACCEPTED && before[drDemandId]?.accepted !== ACCEPTED,
  );
  return {
    demands: { ...toMap(items, 'drDemandId'), ...toMap(joined, 'drDemandId') },
    ...(!params && { month }),
  };
}

/** The reminder is asked for first: whoever hears of the success can count on it. */
function* acceptDrDemandFlow({ payload: { drDemand } }: ReturnType<typeof acceptDrDemand>) {
  const headers = yield* select(corvaneLumadexModule.selector.getProxyDermsHeader);
  const { drDemandId } = drDemand;
  const answer = yield* call(energyserviceApi.dr.acceptDrDemand, headers, drDemandId);
  if (answer.accepted !== ACCEPTED) throw new Error('The member takes no part in the challenge');
  yield* put(localPushSlice.actions.scheduleLocalPush(toLocalPushParams(drDemand)));
  return { [answer.drDemandId]: answer };
}

/** What the demand is by now decides, not the card that was pressed. Not every state has a dialog. */
function* showDrDialogFlow({ payload }: ReturnType<typeof showDrDialog>) {
  const item = payload.item as DrDemand;
  const toDialog = drDialogMap[getDrType(item.drType)]![String(getDrStatus(item))];
  if (toDialog) {
    yield* put(showDialog({ dialog: toDialog({ ...payload, item: toDrDemand(item) }) }));
  }
}

const toMonthFlow = { worker: fetchDemandMonth, errorHandler: staySilent };

export const drDemandFlow = createAsyncSagas(drDemandSlice.actions, [
  { pattern: fetchDrDemands.type, ...toMonthFlow },
  { pattern: fetchDrDemandsForChangeMonth.type, ...toMonthFlow, takeForkEffect: latest },
  { pattern: fetchDrDemandsForPopup.type, ...toMonthFlow, takeForkEffect: latest },
  { pattern: acceptDrDemand.type, worker: acceptDrDemandFlow, errorHandler: staySilent },
  { pattern: showDrDialog.type, worker: showDrDialogFlow, errorHandler: staySilent },
]);
