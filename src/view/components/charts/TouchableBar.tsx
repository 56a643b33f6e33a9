import { StyleSheet } from 'react-native';

import { palette, withAlpha } from '@/view/palette';

import { Pressable } from '../Pressable';
import { useChart } from './ChartContext';
import { toItself, type Accessor } from './scales';

interface Props<Item> {
  selectedIndex?: number;
  yAccessor?: Accessor<Item>;
  /** The name of a bar for screen readers. By default its value. */
  toLabel?: Accessor<Item, string>;
  onBarPress: (index: number) => void;
}

/** Lets each bar be chosen, over the whole height of its chart: small bars are hard to hit. */
export const TouchableBar = <Item,>({
  selectedIndex,
  yAccessor = toItself,
  toLabel,
  onBarPress,
}: Props<Item>) => {
  const { x, data, bandwidth } = useChart();
  return (data as readonly Item[]).map((item, index) => {
    const value = yAccessor({ item, index });
    if (!Number.isFinite(value)) return null;
    const isSelected = index === selectedIndex;
    return (
      <Pressable
        key={index}
        accessibilityRole="button"
        accessibilityLabel={toLabel?.({ item, index }) ?? String(value)}
        accessibilityState={{ selected: isSelected }}
        onPress={() => onBarPress(index)}
        style={[styles.band, { left: x(index), width: bandwidth }, isSelected && styles.selected]}
      />
    );
  });
};

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, borderRadius: 3 },
  selected: { backgroundColor: withAlpha(palette.accent, 0.3) },
});
