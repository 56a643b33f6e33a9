import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { useHardwareBack } from '@/platform/hardwareBack';
import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { convertCommaFormatedString } from '@/store/domain/service/point/points';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { H0, H4, H5, SvgUri, tabular, ThemeView, Touchable } from '@/view/components/uiComponents';
import { hd, margin, padding, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { GiftImageList } from './GiftImageList';
import { LiveClock } from './LiveClock';
import { RequestBanner } from './RequestBanner';
import { getOpenedCoupon } from './selectors';

const { records } = domain.actions.appService.coupon;

/**
 * The coupon that the member shows to the shop. It comes from the store and not from the route's
 * parameters, which prove nothing. The points are spent, so only the button closes the screen.
 */
export const SuccessPointExchange = () => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const opened = useSelector(getOpenedCoupon);
  // Keeps showing the coupon while the screen closes.
  const [coupon, setCoupon] = useState(opened);
  if (opened && opened !== coupon) setCoupon(opened);
  useEffect(() => {
    if (!coupon) NavigationService.navigate('Service');
  }, [coupon]);
  useHardwareBack();
  if (!coupon) return <ThemeView />;
  const close = () => {
    dispatch(records.close(coupon.id));
    NavigationService.navigate('Service');
  };
  return (
    <ThemeView backgroundColor={colors.surface}>
      <RequestBanner text={t('Please show this screen to the shop')} />
      <ScrollView contentContainerStyle={styles.page}>
        {coupon.picture ? <GiftImageList images={[coupon.picture]} width={hd(240)} /> : null}
        <H4 bold center>
          {coupon.name}
        </H4>
        <H0 bold center style={tabular}>
          {convertCommaFormatedString(coupon.point)}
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
    // Reserves room for the clock, which shows its first time a moment later.
    minHeight: hd(64),
  },
  close: { minHeight: Math.max(smallestTarget, hd(56)), justifyContent: 'center' },
});
