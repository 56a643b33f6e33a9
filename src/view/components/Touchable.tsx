import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { hd } from '../sizes';

const SMALLEST_TARGET = hd(44);

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** The height of what is drawn: a smaller one can be touched beyond its edge. */
  drawnHeight?: number;
  children?: ReactNode;
}

/** Anything that answers a touch: it dims while it is pressed. */
export const Touchable = ({ style, drawnHeight, disabled, ...props }: TouchableProps) => {
  const beyond = drawnHeight ? Math.max(0, (SMALLEST_TARGET - drawnHeight) / 2) : 0;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled: !!disabled }}
      hitSlop={beyond}
      {...props}
      disabled={disabled}
      style={({ pressed }) => [style, pressed && { opacity: 0.6 }]}
    />
  );
};
