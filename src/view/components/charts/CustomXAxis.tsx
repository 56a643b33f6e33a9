import { View, type StyleProp, type ViewStyle } from 'react-native';

import { height, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { Caption } from '../typography';
import { XAxis, type XAxisProps } from './XAxis';

interface Props<Item> extends XAxisProps<Item> {
  /** The colour of the line above the labels. `containerStyle` has to set a `borderTopWidth`. */
  barColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The time axis of usage and message charts, in the theme's caption style. */
export const CustomXAxis = <Item,>({ barColor, containerStyle, svg, ...axis }: Props<Item>) => {
  const { colors, fonts } = useTheme();
  const text = {
    fontSize: Caption.FONT_SIZE,
    fill: colors.caption,
    fontFamily: fonts.light,
    y: padding.vertical.xs,
  };
  const line = { height: height.usageChart.xAxis, borderTopColor: barColor ?? colors.caption };
  return (
    <View style={[line, containerStyle]}>
      <XAxis {...axis} svg={{ ...text, ...svg }} />
    </View>
  );
};
