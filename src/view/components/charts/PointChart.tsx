import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { hp, wp } from '@/view/sizes';

import { SvgUri } from '../SvgUri';
import { toTimeScale } from './scales';

interface Props<Point> {
  visible?: boolean;
  pointData: readonly Point[];
  /** The picture inside a marker. */
  pointIcon?: string;
  pointColor?: string;
  pointSize: number;
  pointIconSize?: number;
  pointStyle?: StyleProp<ViewStyle>;
  renderPoint?: (point: Point) => ReactNode;
  xAxisData: readonly number[];
  xAxisHeight: number;
  chartWidth: number;
  style?: StyleProp<ViewStyle>;
}

/** The events of a day, each at its time along the bottom of a chart. */
export const PointChart = <Point extends { timestamp: number }>({
  visible = true,
  pointData,
  pointIcon,
  pointColor,
  pointSize,
  pointIconSize,
  pointStyle,
  renderPoint,
  xAxisData,
  xAxisHeight,
  chartWidth,
  style,
}: Props<Point>) => {
  if (!visible) return null;
  const x = toTimeScale(xAxisData, chartWidth);
  return (
    <View style={[styles.layer, style]}>
      {pointData.map((point, index) => {
        const place = {
          width: pointSize,
          height: pointSize,
          left: x(point.timestamp) - pointSize / 2,
          bottom: xAxisHeight,
        };
        return (
          <View key={index} style={[styles.point, place, pointStyle]}>
            {renderPoint ? (
              renderPoint(point)
            ) : (
              <>
                <SvgUri
                  svgXmlData={svgIcons.point}
                  width={pointSize}
                  height={pointSize}
                  fill={pointColor}
                />
                <View style={styles.icon}>
                  <SvgUri
                    svgXmlData={pointIcon}
                    width={pointIconSize}
                    height={pointIconSize}
                    fill="white"
                  />
                </View>
              </>
            )}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
  point: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  icon: { position: 'absolute', paddingLeft: wp(0.53), paddingBottom: hp(0.67) },
});
