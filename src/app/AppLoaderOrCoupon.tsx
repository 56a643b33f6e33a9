import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { lazyScreen } from '@/screens/common/lazyScreen';
import { AppLoader } from '@/screens/start/AppLoader';
import { domain } from '@/store/domain';
import { useTheme } from '@/view/theme';

const Coupon = lazyScreen(
  async () => (await import('@/screens/coupon/SuccessPointExchange')).SuccessPointExchange,
);

/**
 * Shows a coupon that was open when the app was closed, without any request: a shop may be waiting
 * for it. Otherwise, and when the coupon is closed, shows the loader.
 */
export const AppLoaderOrCoupon = () => {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const coupon = useSelector(domain.selectors.appService.coupon.records.openedCoupon);
  if (!coupon) return <AppLoader />;
  return (
    <View style={[styles.fill, { paddingTop: top, backgroundColor: colors.surface }]}>
      <Coupon />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
