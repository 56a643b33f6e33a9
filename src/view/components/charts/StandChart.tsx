import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { useTheme } from '@/view/theme';

import { SvgUri } from '../SvgUri';
import { DEFAULT_HORIZONTAL_CONTENT_INSET } from './constants';
import { toTimeScale } from './scales';

interface Moment {
  ts: number;
}

interface Props {
  barData?: readonly { start: Moment; end: Moment }[];
  pointData?: readonly Moment[];
  pointIcon?: string;
  pointColor: string;
  xAxisData: readonly number[];
  chartWidth: number;
  style?: StyleProp<ViewStyle>;
}

const STAND = 52;
const ICON = 20;
/** The left end of a bar whose period began before the axis. */
const LEFT_END = -20;

/**
 * Markers and bars above a time axis, for events and periods. Above an axis with the default inset,
 * each is exactly over its time.
 */
export const StandChart = ({
  barData = [],
  pointData = [],
  pointIcon,
  pointColor,
  xAxisData,
  chartWidth,
  style,
}: Props) => {
  const { colors, dark } = useTheme();
  const x = toTimeScale(xAxisData, chartWidth);
  return (
    <View style={[styles.layer, style]}>
      {barData.map(({ start, end }, index) => {
        const left = Math.max(LEFT_END, x(start.ts));
        const width = Math.max(0, x(end.ts) - left);
        return (
          <View key={index} style={[styles.bar, { left, width, backgroundColor: pointColor }]} />
        );
      })}
      {pointData.map(({ ts }, index) => (
        <View key={index} style={[styles.stand, { left: x(ts) - STAND / 2 }]}>
          <SvgUri svgXmlData={svgIcons.stand} width={STAND} height={STAND} fill={pointColor} />
          <View style={styles.icon}>
            <SvgUri
              svgXmlData={pointIcon}
              width={ICON}
              height={ICON}
              fill={dark ? colors.surface : 'white'}
            />
          </View>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: DEFAULT_HORIZONTAL_CONTENT_INSET.left,
    pointerEvents: 'none',
  },
  bar: { position: 'absolute', top: -33, height: 20, opacity: 0.5 },
  stand: {
    position: 'absolute',
    bottom: 13,
    width: STAND,
    height: STAND,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { position: 'absolute', paddingBottom: 16 },
});
