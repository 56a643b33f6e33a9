import { StyleSheet, View } from 'react-native';

import { margin, padding } from '@/view/sizes';

import { Caption } from '../typography';
import { useThemedColor } from './useThemedColor';

interface Props {
  lines: readonly { name: string; color: string; /** For events. */ isPoint?: boolean }[];
}

/** The legend of a chart, with each name in the colour of its line. */
export const LineNames = ({ lines }: Props) => {
  const toShade = useThemedColor();
  return (
    <View style={styles.row}>
      {lines.map(({ name, color, isPoint }) => (
        <View key={name} style={styles.line}>
          <View
            style={[isPoint ? styles.point : styles.stroke, { backgroundColor: toShade(color) }]}
          />
          <Caption bold color={toShade(color)}>
            {name}
          </Caption>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: padding.horizontal.lg,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.sm },
  stroke: { width: 14, height: 2.5, borderRadius: 1 },
  point: { width: 10, height: 10, borderRadius: 5 },
});
