import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '../theme';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** Passes touches on to the parent. */
  touchable?: boolean;
  children?: ReactNode;
}

const keepTouch = () => {};

/** A layer that dims its parent, such as the card of an inactive service. */
export const BackDrop = ({ style, touchable = false, children }: Props) => {
  const { colors } = useTheme();
  const layer = (
    <View style={[styles.fill, { backgroundColor: colors.backdrop }, style]}>{children}</View>
  );
  if (touchable) return <View style={StyleSheet.absoluteFill}>{layer}</View>;
  return (
    <Pressable
      style={[StyleSheet.absoluteFill, styles.still]}
      onPress={keepTouch}
      accessible={false}
      focusable={false}
    >
      {layer}
    </Pressable>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 }, still: { cursor: 'auto' } });
