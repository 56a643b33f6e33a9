import { View, type StyleProp, type ViewStyle } from 'react-native';

import { hd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  /** The filled part, from 0 to 1. */
  value: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** A bar that fills from the left. */
export const Progress = ({ value, color, style }: Props) => {
  const { colors } = useTheme();
  const width = `${Math.min(Math.max(value || 0, 0), 1) * 100}%` as const;
  return (
    <View style={[{ height: hd(12), backgroundColor: colors.progressBar.empty }, style]}>
      <View style={{ width, height: '100%', backgroundColor: color }} />
    </View>
  );
};
