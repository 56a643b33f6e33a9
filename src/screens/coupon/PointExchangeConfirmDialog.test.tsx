import { screen } from '@testing-library/react-native';

import { EXCHANGE_TYPE } from '@/store/domain/appService/coupon/couponSlice';
import { mount } from '@/view/testing/mount';

import { PointExchangeConfirmDialog } from './PointExchangeConfirmDialog';

test.each([
  [EXCHANGE_TYPE.EXCH_COUPON, true],
  [EXCHANGE_TYPE.EXCH_POINT, false],
])('mentions the single use only for coupons: %s', (exchangeType, isMentioned) => {
  mount(
    <PointExchangeConfirmDialog shopName="みなと商店" point={300} exchangeType={exchangeType} />,
  );
  screen.getByText(/取り消せません/);
  expect(!!screen.queryByText(/1回だけ/)).toBe(isMentioned);
});
