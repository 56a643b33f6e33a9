import { StyleSheet, View } from 'react-native';

import { CaptionSmall } from '@/view/components/uiComponents';
import { hd, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  point: number;
  min: number;
  max: number;
  /** Points per cell. */
  interval: number;
  activeColor: string;
}

/** Cells that fill one after the other. */
export const ProgressBarGraph = ({ point, min, max, interval, activeColor }: Props) => {
  const { colors } = useTheme();
  const cells = Array.from({ length: Math.ceil((max - min) / interval) }, (_, index) => {
    const earned = point - min - interval * index;
    return Math.min(Math.max(earned, 0), interval) / interval;
  });
  return (
    <View style={styles.row}>
      {cells.map((filled, index) => (
        <View key={index} style={[styles.cell, { backgroundColor: colors.border }]}>
          <View style={{ height: `${filled * 100}%`, backgroundColor: activeColor }} />
        </View>
      ))}
      <CaptionSmall color={colors.caption} style={styles.caption}>
        {point}
      </CaptionSmall>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: wd(2) },
  cell: {
    flex: 1,
    height: hd(12),
    justifyContent: 'flex-end',
    borderRadius: hd(2),
    overflow: 'hidden',
  },
  caption: { marginLeft: wd(4) },
});
