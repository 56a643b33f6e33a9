import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Progress } from '@/screens/common/Progress';
import { dividePoint, subtractPoint } from '@/store/domain/service/point/points';
import { t } from '@/translations';
import { Caption, oneLine, tabular } from '@/view/components/uiComponents';
import { hd, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { PointBalance } from './PointBalanceLabel';
import { getBalance } from './selectors';

/** The price of the first coupon, in points. */
const POINT_UNIT = 1000;

/**
 * The balance, and the points that are missing for the first coupon. For pages with
 * `useLoadWithBalance`.
 */
export const PointHeader = () => (
  <View>
    <PointBalance />
    <PointProgressSection />
  </View>
);

const PointProgressSection = () => {
  const { colors } = useTheme();
  const balance = useSelector(getBalance);
  if (balance !== null && balance < POINT_UNIT) {
    return (
      <PointProgressBar
        pointLabel={subtractPoint(POINT_UNIT, balance)}
        progressValue={dividePoint(balance, POINT_UNIT)}
      />
    );
  }
  return (
    <View style={[styles.strip, { backgroundColor: colors.progressBar.filled }]}>
      <Caption bold center {...oneLine} color={colors.onPrimary}>
        {balance === null
          ? t('lumadexPointCard_error_point_Heddertext')
          : t('There are redeemable electronic coupons')}
      </Caption>
    </View>
  );
};

interface BarProps {
  /** The points that are still missing. */
  pointLabel: number;
  progressValue: number;
}

const PointProgressBar = ({ pointLabel, progressValue }: BarProps) => {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.surface }}>
      <View style={styles.words}>
        <Caption style={styles.label}>{t('Up to 1000 yen worth of electronic coupons')}</Caption>
        <Caption bold style={[tabular, styles.rest]}>
          {pointLabel}
          {` ${t('Point unit')}`}
        </Caption>
      </View>
      <Progress value={progressValue} color={colors.progressBar.filled} />
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    minHeight: hd(36),
    justifyContent: 'center',
    paddingHorizontal: padding.horizontal.lg,
  },
  words: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: wd(8),
    minHeight: hd(28),
    paddingHorizontal: padding.horizontal.lg,
  },
  label: { flexShrink: 1 },
  rest: { flexShrink: 0 },
});
