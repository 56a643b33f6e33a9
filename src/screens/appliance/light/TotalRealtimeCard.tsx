import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RealtimeSample } from '@/api/enertalk';
import { Realtime } from '@/screens/common/realtime/Realtime';
import { RealtimeChart } from '@/screens/common/realtime/RealtimeChart';
import { toCurrentValue } from '@/screens/common/realtime/scale';
import { domain } from '@/store/domain';
import { t } from '@/translations';
import { Paragraph, tabular } from '@/view/components/uiComponents';
import { height, margin, padding, wp } from '@/view/sizes';
import { useTheme } from '@/view/theme';

const { getHeaders, getMeterId } = domain.selectors.externalService.enertalk;

const chart = {
  height: height.mfl.realtime.chart.chart,
  width: wp(100) - 2 * (margin.horizontal.md + padding.horizontal.card),
  isLeftYAxis: false,
  visibleUnit: false,
} as const;

/** The current power consumption of the whole home, or a dash without a linked meter. */
export const TotalRealtimeCard = () => {
  const headers = useSelector(getHeaders);
  const meterId = useSelector(getMeterId);
  if (!meterId || !headers.authKey) {
    return (
      <View>
        <Summary />
        <RealtimeChart {...chart} samples={[]} display="activePower" />
      </View>
    );
  }
  return (
    <Realtime
      {...chart}
      // `Realtime` keeps its first home and link.
      key={`${meterId} ${headers.authKey}`}
      headers={headers}
      siteId={meterId}
      renderSummary={({ currentItem }) => <Summary sample={currentItem} />}
    />
  );
};

const Summary = ({ sample }: { sample?: RealtimeSample }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.summary}>
      <Paragraph bold color={colors.primary}>
        {t('Real-time power')}
      </Paragraph>
      <Paragraph bold color={colors.primary} style={tabular}>
        {toCurrentValue(sample, 'activePower')}
      </Paragraph>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: margin.horizontal.md,
  },
});
