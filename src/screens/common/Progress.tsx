import { View, type StyleProp, type ViewStyle } from 'react-native';

import { hd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Range {
  minValue?: number;
  maxValue?: number;
  value?: number;
}

interface Props extends Range {
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** The filled part, from 0 to 1. */
const toProgressValue = ({ minValue = 0, maxValue = 1, value = minValue }: Range) =>
  Math.min(Math.max((value - minValue) / (maxValue - minValue) || 0, 0), 1);

/** A bar that fills from the left. */
export const Progress = ({ color, style, ...range }: Props) => {
  const { colors } = useTheme();
  const width = `${toProgressValue(range) * 100}%` as const;
  return (
    <View style={[{ height: hd(12), backgroundColor: colors.progressBar.empty }, style]}>
      <View style={{ width, height: '100%', backgroundColor: color }} />
    </View>
  );
};
