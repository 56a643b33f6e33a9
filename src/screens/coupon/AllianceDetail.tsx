import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toAllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { useAppDispatch } from '@/store/hooks';
import { ThemeView } from '@/view/components/uiComponents';
import { padding, wd } from '@/view/sizes';

import { AllianceInfoCard } from './AllianceInfoCard';
import { CouponCard } from './CouponCard';
import { GiftImageList } from './GiftImageList';
import { PointHeader } from './PointHeader';
import { getCoupon } from './selectors';

/** The page of an offer, with a link to the partner's own page. */
export const AllianceDetail = ({
  route: { params: { giftId } = {} },
}: ScreenProps<RouteParams['Coupon_AllianceDetail']>) => (
  <ThemeView>
    <PointHeader />
    <ScrollView contentContainerStyle={styles.page}>
      <AllianceInfoCard giftId={giftId} />
      <AllianceBanner giftId={giftId} />
    </ScrollView>
  </ThemeView>
);

const AllianceBanner = ({ giftId }: { giftId?: string }) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? undefined;
  const coupon = useSelector((state: AppState) => getCoupon(state, giftId));
  const giftInfo = coupon && toAllianceInfo(coupon, siteId);
  if (!giftInfo?.bannerUrl) return null;
  const { clickBanner } = domain.actions.appService.coupon.coupon;
  return (
    <CouponCard
      role="link"
      aria-label={giftInfo.title}
      style={styles.banner}
      onPress={() => dispatch(clickBanner({ giftInfo }))}
    >
      <GiftImageList images={giftInfo.bannerImage} width={wd(350)} />
    </CouponCard>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.card },
  banner: { marginHorizontal: 0 },
});
