import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { CouponRecord } from '@/api/appService';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { Caption, Divider, H5 } from '@/view/components/uiComponents';
import { FailureLine } from '@/view/screen/FailureLine';
import { useLoad } from '@/view/screen/useLoad';
import { padding, wd } from '@/view/sizes';

import { CouponCard } from './CouponCard';
import { RoundedGiftImageList } from './GiftImageList';
import { useLoadWithBalance } from './PointBalanceLabel';
import { getCoupon } from './selectors';

const { fetchCoupon } = domain.actions.appService.coupon.coupon;

/**
 * The name and the description of an offer, reloaded on each visit together with the balance, which
 * `PointBalance` shows above.
 */
export const AllianceInfoCard = ({ giftId = '' }: { giftId?: string }) => {
  const dispatch = useAppDispatch();
  const coupon = useSelector((state: AppState) => getCoupon(state, giftId));
  const offer = useLoad(() => dispatch(awaited(fetchCoupon({ couponId: giftId }))), {
    dataKey: giftId,
    when: !!giftId,
    reloadOnFocus: true,
    reloadOnForeground: true,
  });
  const { hasFailed, reload } = useLoadWithBalance({
    ...offer,
    hasFailed: !coupon && offer.hasFailed,
  });
  return (
    <>
      {hasFailed ? <FailureLine style={styles.card} onRetry={reload} /> : null}
      {coupon || !hasFailed ? <OfferCard {...coupon} /> : null}
    </>
  );
};

const OfferCard = ({ image, name, description }: Partial<CouponRecord>) => (
  <CouponCard style={styles.card}>
    <View style={styles.head}>
      {image ? <RoundedGiftImageList images={[image]} width={wd(96)} /> : null}
      <H5 bold style={styles.title}>
        {name}
      </H5>
    </View>
    {description ? (
      <>
        <Divider />
        <Caption style={styles.text}>{description}</Caption>
      </>
    ) : null}
  </CouponCard>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 0 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: wd(12),
    padding: padding.horizontal.card,
  },
  title: { flex: 1 },
  text: { padding: padding.horizontal.card },
});
