import { useId, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';

import { useFlow } from '../motion';
import { useScreenFocus } from '../screen/useScreenFocus';
import { borderWidth } from '../sizes';
import { useTheme } from '../theme';

interface Props {
  /** How full it is. */
  percentage: number;
  size: number;
  /** The colours at the surface and at the bottom. Without them the gauge stays empty. */
  colors?: readonly [string, string] | null;
  /** Rendered in the middle, in front of the wave. */
  children?: ReactNode;
}

/** In milliseconds: how long a wave takes to cross the gauge. */
const ROUND = 6000;
/** Words over the wave stay readable. */
const OPACITY = { top: 0.35, bottom: 0.12 };

/** A round gauge, filled with a moving wave. */
export const WaveGauge = ({ percentage, size, colors, children }: Props) => {
  const theme = useTheme();
  const { isScreenFocused } = useScreenFocus();
  const id = useId();
  const progress = useFlow(ROUND, isScreenFocused && !!colors);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-size, 0] });
  const [top, bottom] = colors ?? [];
  const glass = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderColor: top ?? theme.colors.primary,
  };
  return (
    <View style={[styles.glass, glass]}>
      {colors ? (
        <Animated.View style={[styles.wave, { width: 2 * size, transform: [{ translateX }] }]}>
          <Svg width={2 * size} height={size} aria-hidden>
            <Defs>
              <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
                <Stop offset="0" stopColor={top} stopOpacity={OPACITY.top} />
                <Stop offset="1" stopColor={bottom} stopOpacity={OPACITY.bottom} />
              </LinearGradient>
            </Defs>
            <Path d={toWave(size, percentage)} fill={`url(#${id})`} />
          </Svg>
        </Animated.View>
      ) : null}
      {children}
    </View>
  );
};

/** The path of two waves, each as wide as the gauge. Shifted by one wave, it looks the same. */
const toWave = (size: number, percentage: number) => {
  const level = size * (1 - percentage / 100);
  const swing = size / 12;
  const half = `q${size / 4},${-swing} ${size / 2},0`;
  const wave = `${half}t${size / 2},0`;
  return `M0,${level}${wave}${wave}V${size}H0z`;
};

const styles = StyleSheet.create({
  glass: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: borderWidth.bold,
    overflow: 'hidden',
  },
  wave: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
