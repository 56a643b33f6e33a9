import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toAllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Caption, ScaledImage, ThemeView } from '@/view/components/uiComponents';
import { padding, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { AllianceInfoCard } from './AllianceInfoCard';
import { CouponCard } from './CouponCard';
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

/** The link to the partner's own page: a picture, or a text if there is none. */
const AllianceBanner = ({ giftId }: { giftId?: string }) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? undefined;
  const coupon = useSelector((state: AppState) => getCoupon(state, giftId));
  const giftInfo = coupon && toAllianceInfo(coupon, siteId);
  if (!giftInfo?.bannerUrl) return null;
  const { clickBanner } = domain.actions.appService.coupon.coupon;
  return (
    <CouponCard
      role="link"
      aria-label={`${giftInfo.title ?? ''} ${t('Detail')}`.trim()}
      style={styles.banner}
      onPress={() => dispatch(clickBanner({ giftInfo }))}
    >
      <ScaledImage
        source={{ uri: giftInfo.bannerImage[0] }}
        fallback={
          <View style={styles.words}>
            <Caption bold center color={colors.primary}>
              {t('Detail')}
            </Caption>
          </View>
        }
      />
    </CouponCard>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.card },
  banner: { marginHorizontal: 0 },
  words: { minHeight: smallestTarget, justifyContent: 'center' },
});
