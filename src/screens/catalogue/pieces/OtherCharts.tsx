import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import {
  BarLineChart,
  CustomBarChart,
  CustomXAxis,
  DEFAULT_HORIZONTAL_CONTENT_INSET,
  GroupLineChart,
  MultiLineChart,
  StandChart,
  Tooltip,
  TouchableBar,
  useSize,
} from '@/view/components/charts';
import { ScrollView } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { borderWidth, hd, height, padding, width } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { Specimen } from './Specimen';

export const OtherCharts = () => (
  <>
    <Specimen name="CustomBarChart, TouchableBar, CustomXAxis, Tooltip">
      <Month />
    </Specimen>
    <Specimen name="StandChart">
      <Events />
    </Specimen>
    <Specimen name="BarLineChart, BarChartVerticalWithLabels">
      <Week indexToClipFrom={5} />
      <Week indexToClipFrom={2} />
    </Specimen>
    <Specimen name="MultiLineChart, PartialLineChart">
      <MultiLineChart
        line1Data={week}
        line1YAccessor={({ item }) => item.usage}
        line1YMin={0}
        line1YMax={16}
        line2Data={week}
        line2YAccessor={({ item }) => 16 - item.usage}
        line2YMin={0}
        line2YMax={16}
        xAxisData={week}
        toXAxisPointData={(days) => days}
        formatLabel={({ day }) => day}
        chartHeight={hd(140)}
        chartWidth={hd(290)}
        indexToClipFrom={6}
      />
    </Specimen>
    <Specimen name="GroupLineChart">
      <Group />
    </Specimen>
  </>
);

const month = Array.from({ length: 31 }, (_, index) => ({
  usage: index < 22 ? Math.round(7000 + 2500 * Math.sin(index * 1.3)) : null,
}));
const inset = { left: padding.usageChart.horizontal, right: padding.usageChart.horizontal };
const labels = {
  left: inset.left + width.usageChart.bar / 2,
  right: inset.right + width.usageChart.bar / 2,
};
const monthWidth = width.usageChart.bar * month.length + inset.left + inset.right;

const Month = () => {
  const { colors } = useTheme();
  const [selectedIndex, setSelectedIndex] = useState(12);
  const usage = month[selectedIndex]?.usage ?? 0;
  const yAccessor = ({ item }: { item: (typeof month)[number] }) => item.usage;
  return (
    <ScrollView horizontal>
      <View style={[styles.month, { width: monthWidth }]}>
        <CustomBarChart
          data={month}
          yAccessor={yAccessor}
          yMax={10000}
          contentInset={inset}
          svg={{ fill: colors.primary }}
          style={{ height: height.usageChart.chart }}
        >
          <TouchableBar
            yAccessor={yAccessor}
            selectedIndex={selectedIndex}
            onBarPress={setSelectedIndex}
          />
        </CustomBarChart>
        <CustomXAxis
          data={month}
          contentInset={labels}
          formatLabel={(_, index) => (index % 5 ? null : index + 1)}
          containerStyle={{ borderTopWidth: borderWidth.default }}
        />
        <Tooltip
          data={month}
          selectedIndex={selectedIndex}
          contentInset={inset}
          width={monthWidth}
          height={height.usageChart.chart + height.usageChart.xAxis}
          values={[`${Math.round(usage * 0.031).toLocaleString()}円`, `${usage / 1000}kWh`]}
        />
      </View>
    </ScrollView>
  );
};

const hours = Array.from({ length: 24 }, (_, index) => index);

const Events = () => {
  const { size, onLayout } = useSize();
  const { left, right } = DEFAULT_HORIZONTAL_CONTENT_INSET;
  return (
    <View style={styles.events} onLayout={onLayout}>
      <CustomXAxis
        data={hours}
        contentInset={DEFAULT_HORIZONTAL_CONTENT_INSET}
        formatLabel={(hour) => (hour % 3 ? null : hour)}
        containerStyle={{ borderTopWidth: borderWidth.default }}
      />
      <StandChart
        xAxisData={hours}
        chartWidth={(size?.width ?? 0) - left - right}
        pointColor={palette.sWarning}
        pointIcon={svgIcons.security}
        pointData={[{ ts: 6 }, { ts: 21 }]}
        barData={[{ start: { ts: 9 }, end: { ts: 12 } }]}
        style={styles.overAxis}
      />
    </View>
  );
};

const week = [8, 11, 9, 14, 12, 10, 13].map((usage, index) => ({
  usage,
  label: `${usage}kWh`,
  leak: index === 2,
  timestamp: index,
  isAfter: index > 5,
  day: '月火水木金土日'[index],
}));

const Week = ({ indexToClipFrom }: { indexToClipFrom: number }) => (
  <BarLineChart
    barData={week}
    barYAccessor={({ item }) => item.usage}
    barYMin={0}
    barYMax={16}
    lineData={week}
    lineYAccessor={({ item }) => item.usage - 5}
    lineYMin={0}
    lineYMax={16}
    xAxisData={week}
    formatLabel={({ day }) => day}
    chartHeight={hd(140)}
    indexToClipFrom={indexToClipFrom}
  />
);

const Group = () => {
  const [flags, setFlags] = useState({ leftVisible: true, rightVisible: true });
  return (
    <GroupLineChart
      {...flags}
      onLabelPress={(flag) => setFlags({ ...flags, [flag]: !flags[flag] })}
      leftData={[16, 15, 21, 23, 18]}
      leftYAxis={[10, 30]}
      leftYAxisLabel="温度"
      leftChartSvg={{ stroke: palette.sWarning }}
      rightData={[60, 62, 45, 40, 52]}
      rightYAxis={[0, 100]}
      rightYAxisLabel="湿度"
      xAxisData={[0, 6, 12, 18, 24]}
      xFormatLabel={(hour) => hour}
    />
  );
};

const styles = StyleSheet.create({
  month: { height: height.usageChart.chart + height.usageChart.xAxis + hd(40) },
  events: { paddingTop: hd(80) },
  overAxis: { top: hd(80) },
});
