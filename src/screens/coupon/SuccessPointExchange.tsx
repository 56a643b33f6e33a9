import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { useHardwareBack } from '@/platform/hardwareBack';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { convertCommaFormatedString } from '@/store/domain/service/point/points';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { t } from '@/translations';
import { H0, H4, H5, SvgUri, tabular, ThemeView, Touchable } from '@/view/components/uiComponents';
import { useLoad } from '@/view/screen/useLoad';
import { hd, margin, padding, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { GiftImageList } from './GiftImageList';
import { LiveClock } from './LiveClock';
import { RequestBanner } from './RequestBanner';
import { getCoupon } from './selectors';

const { fetchCoupon } = domain.actions.appService.coupon.coupon;

/** The coupon itself. Only its own button leads away from it: the points are spent. */
export const SuccessPointExchange = ({
  route: { params: { couponId, selectedBill = 0 } = {} },
}: ScreenProps<RouteParams['Coupon_SuccessPointExchange']>) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const opened = useSelector(domain.selectors.appService.coupon.records.openedCoupon);
  const coupon = useSelector((state: AppState) => getCoupon(state, couponId));
  // After a new sign-in the offers aren't there yet.
  useLoad(() => dispatch(awaited(fetchCoupon({ couponId: couponId ?? '' }))), {
    by: couponId,
    when: !!couponId && !coupon,
  });
  const commaFormat = convertCommaFormatedString(selectedBill);
  useHardwareBack();
  const close = () => {
    if (opened) dispatch(domain.actions.appService.coupon.records.close(opened.id));
    NavigationService.navigate('Service');
  };
  return (
    <ThemeView backgroundColor={colors.surface}>
      <RequestBanner text={t('Please show this screen to the shop')} />
      <ScrollView contentContainerStyle={styles.page}>
        {coupon?.ticketingImage ? (
          <GiftImageList images={[coupon.ticketingImage]} width={hd(240)} />
        ) : null}
        <H4 bold center>
          {coupon?.name}
        </H4>
        <H0 bold center style={tabular}>
          {commaFormat}
          <H5 bold>{` ${t('Monetary unit')}`}</H5>
        </H0>
        <View style={styles.time}>
          <SvgUri
            svgXmlData={svgIcons.point_clock}
            width={hd(46)}
            height={hd(46)}
            fill={colors.primary}
          />
          <View>
            <LiveClock />
          </View>
        </View>
      </ScrollView>
      <Touchable style={styles.close} onPress={close}>
        <H5 bold center color={colors.primary}>
          {t('Close up')}
        </H5>
      </Touchable>
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: margin.vertical.lg,
    padding: padding.horizontal.lg,
  },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: wd(12),
    // The first digits come a moment later.
    minHeight: hd(64),
  },
  close: { minHeight: Math.max(smallestTarget, hd(56)), justifyContent: 'center' },
});
