import { StyleSheet, View } from 'react-native';

import { hd } from '../../sizes';
import { useTheme } from '../../theme';

interface Props {
  selected: boolean;
  disabled?: boolean;
  color?: string;
}

const RING = hd(24);
const DOT = hd(12);

/** The ring of a radio button. */
export const RadioMark = ({ selected, disabled = false, color }: Props) => {
  const { colors } = useTheme();
  const own = selected ? (color ?? colors.primary) : colors.caption;
  const shown = disabled ? colors.disabled : own;
  return (
    <View style={[styles.ring, { borderColor: shown }]}>
      {selected ? <View style={[styles.dot, { backgroundColor: shown }]} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
});
