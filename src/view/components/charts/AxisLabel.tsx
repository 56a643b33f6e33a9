import { StyleSheet, Text, View, type TextStyle } from 'react-native';

import { MAX_FONT_SCALE } from '@/view/sizes';

import { regular, tabular } from '../typography';
import { useThemedColor } from './useThemedColor';

/** The text style of an axis's labels. */
export interface AxisTextAttributes {
  fontSize?: number;
  fontFamily?: string;
  fontWeight?: TextStyle['fontWeight'];
  fill?: string;
  /** The top of the text. Without it the text stands in the middle of its axis. */
  y?: number;
}

interface Props {
  /** The point on which the label is centred. */
  x: number;
  y: number;
  svg?: AxisTextAttributes;
  children: string;
}

const ROOM = 96;

/** A label centred on a point, however long or large it is. */
export const AxisLabel = ({ x, y, svg = {}, children }: Props) => {
  const toShade = useThemedColor();
  const { fill, y: top, ...font } = svg;
  const place = { left: x - ROOM / 2, top: top ?? y };
  return (
    <View style={[styles.point, place, top === undefined && styles.middle]}>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[styles.text, regular, tabular, font, { color: toShade(fill) }]}
      >
        {children}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  point: { position: 'absolute', width: ROOM, height: 0 },
  middle: { justifyContent: 'center' },
  text: { textAlign: 'center', flexShrink: 0 },
});
