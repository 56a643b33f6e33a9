import type { ReactNode } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { smallestTarget } from '../sizes';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** The height of what is drawn: a smaller one can be touched beyond its edge. */
  drawnHeight?: number;
  children?: ReactNode;
}

/** Anything that answers a touch: it dims while it is pressed. */
export const Touchable = ({ style, drawnHeight, disabled, children, ...props }: TouchableProps) => {
  const beyond = drawnHeight ? Math.max(0, (smallestTarget - drawnHeight) / 2) : 0;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled: !!disabled }}
      hitSlop={{ top: beyond, bottom: beyond }}
      {...props}
      disabled={disabled}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
      {/* Browsers know no slop, but a child that reaches over the edge belongs to its parent. */}
      {Platform.OS === 'web' && beyond > 0 ? (
        <View style={[styles.reach, { top: -beyond, bottom: -beyond }]} />
      ) : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  reach: { position: 'absolute', left: 0, right: 0 },
});
