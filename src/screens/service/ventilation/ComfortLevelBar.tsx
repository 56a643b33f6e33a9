import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { CustomBarChart, TimeAxis, useYAxisWidth } from '@/view/components/charts';
import { CaptionSmall } from '@/view/components/uiComponents';
import { hd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { ChartLegend } from '../dayData/chartParts';
import type { ComfortCell } from './airDay';
import { COMFORT } from './comfort';

interface Props {
  /** One cell for each half hour of the day. */
  data: readonly Partial<ComfortCell>[];
  xAxisData: readonly number[];
  xAxisFormatLabel: (place: number) => string | null;
}

/** A bar with the comfort level of each half hour. */
export const ComfortLevelBar = ({ data, xAxisData, xAxisFormatLabel }: Props) => {
  const { colors } = useTheme();
  const yAxisWidth = useYAxisWidth();
  return (
    <>
      <ChartLegend statusMap={COMFORT.LEVEL} colorMap={COMFORT.COLOR} labelMap={COMFORT.LABEL} />
      <View style={[styles.row, { paddingRight: yAxisWidth }]}>
        <CaptionSmall numberOfLines={1} color={colors.caption} style={{ width: yAxisWidth }}>
          {t('Degree of comfort')}
        </CaptionSmall>
        <CustomBarChart
          data={data}
          yAccessor={({ item }) => item.d}
          yMax={1}
          spacing={0}
          style={styles.strip}
        />
      </View>
      <View style={{ marginHorizontal: yAxisWidth }}>
        <TimeAxis data={xAxisData} formatLabel={xAxisFormatLabel} />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  strip: { flex: 1, height: hd(28) },
});
