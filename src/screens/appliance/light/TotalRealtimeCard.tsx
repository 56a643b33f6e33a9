import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Realtime } from '@/screens/common/realtime/Realtime';
import { RealtimeChart } from '@/screens/common/realtime/RealtimeChart';
import { domain } from '@/store/domain';
import energyConstants from '@/store/domain/externalService/energy/constants';
import { parseTypeValue } from '@/store/domain/externalService/energy/texts';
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

/** The current power consumption of the whole home, or 0 without a linked meter. */
export const TotalRealtimeCard = () => {
  const headers = useSelector(getHeaders);
  const meterId = useSelector(getMeterId);
  if (!meterId || !headers.authKey) {
    return (
      <View>
        <Summary power={0} />
        <RealtimeChart {...chart} samples={[]} display="activePower" />
      </View>
    );
  }
  return (
    <Realtime
      {...chart}
      key={meterId}
      headers={headers}
      siteId={meterId}
      renderSummary={({ currentItem }) => <Summary power={currentItem.activePower} />}
    />
  );
};

const Summary = ({ power }: { power?: number }) => {
  const { colors } = useTheme();
  const type = energyConstants.VALUE_TYPE.USAGE;
  return (
    <View style={styles.summary}>
      <Paragraph bold color={colors.primary}>
        {t('Real-time power')}
      </Paragraph>
      <Paragraph bold color={colors.primary} style={tabular}>
        {parseTypeValue({ type, value: power, isFloat: true, showUnit: true })}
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
