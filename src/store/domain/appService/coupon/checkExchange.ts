import { put, putResolve, select } from 'typed-redux-saga';

import { NavigationService } from '@/platform/navigation';
import { toRequestTypes } from '@/store/runtime/actionTypes';
import type { DialogProps } from '@/store/runtime/dialog';
import { latest, NOTHING } from '@/store/runtime/flows';
import { awaited, toRequestActions } from '@/store/runtime/requestActions';
import { dateTime } from '@/translations';

import { corvaneLumadexModule } from '../../externalService/corvaneLumadex/module';
import { selector as externalSelectors } from '../../externalService/external/selectors';
import { showDialog } from '../../uiScreen/dialog';
import { hasNoPointsYet, isMaintenance } from '../errorStatus';
import { appServiceDialogs, toFailureDialog } from '../dialogs';
import { findMemberHeaders } from '../memberService';
import { fetchPoint } from '../pointInfo/flow';
import { createSameVisitCheck } from '../sameScreen';
import { couponSlice, EXCHANGE_TYPE } from './couponSlice';
import { pointExchangeDialogs } from './dialogs';

/** Leads to the exchange once it is sure that this phone may exchange points now. */
export const checkExchangeAvailable = toRequestActions<{ exchangeType: string }, void>(
  toRequestTypes('domain.appService.coupon/', 'CHECK_EXCHANGE_AVAILABLE'),
  { awaited: true },
);

export const checkExchangeFlow = latest(checkExchangeAvailable, function* ({ exchangeType }) {
  const isExpected = yield* createSameVisitCheck();
  const obstacle = yield* findObstacle(exchangeType);
  if (obstacle === NOTHING || !(yield* isExpected())) return NOTHING;
  if (obstacle) yield* put(showDialog({ dialog: obstacle }));
  else if (exchangeType === EXCHANGE_TYPE.EXCH_COUPON) {
    NavigationService.navigate('Coupon_QRCodeReading');
  } else NavigationService.navigate('Coupon_PointExchangeAllianceList');
});

/** The dialog about what stands in the way; NOTHING when the member knows already. */
function* findObstacle(
  exchangeType: string,
): Generator<unknown, DialogProps | typeof NOTHING | undefined> {
  // The day from which it may comes with the link.
  const headers = yield* findMemberHeaders();
  // Among the partners are some whose own pages open from every home.
  if (!headers && exchangeType === EXCHANGE_TYPE.EXCH_COUPON) {
    const isKnown = yield* select(externalSelectors.areLinksKnown);
    return isKnown ? pointExchangeDialogs.homeNotLinked() : pointExchangeDialogs.Error();
  }
  const { e_coupon_exchange_date: date } = yield* select(
    corvaneLumadexModule.selector.getExternalOption,
  );
  const isAllowed = isExchangeOpen(date);
  const pointError = yield* fetchPoint();
  if (pointError === NOTHING) return NOTHING;
  if (isMaintenance(pointError)) return appServiceDialogs.Maintenance();
  if (hasNoPointsYet(pointError)) return pointExchangeDialogs.pointAcquisitionError();
  if (!isAllowed) return pointExchangeDialogs.fraudPrevention();
  try {
    yield* putResolve(awaited(couponSlice.actions.fetchCoupons()));
  } catch (error) {
    return toFailureDialog(error);
  }
}

/** A new phone waits until a day that the utility names. One that nobody can read holds nobody up. */
const isExchangeOpen = (date: unknown) => {
  const opensAt = dateTime(String(date), 'YYYYMMDD', true);
  return !opensAt.isValid() || !dateTime().isBefore(opensAt);
};
