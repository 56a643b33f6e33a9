import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';

import { borderWidth, hp, windowSize, wp } from '../../sizes';
import { useTheme } from '../../theme';

export interface ProgressBarHandle {
  /** Fills the bar second by second. Further calls have no effect until `stop`. */
  start: (seconds?: number) => void;
  /** Empties the bar. */
  stop: () => void;
}

interface Props {
  ref?: Ref<ProgressBarHandle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const WIDTH = windowSize.width - 2 * wp(5.33);

/** How much of a known time has passed. */
export const ProgressBar = ({ ref, containerStyle }: Props) => {
  const { colors } = useTheme();
  const [progress, setProgress] = useState(0);
  const [filled] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const stopTimer = () => {
    clearInterval(timer.current);
    timer.current = undefined;
  };
  useImperativeHandle(
    ref,
    () => ({
      start: (seconds = 3) => {
        if (timer.current !== undefined) return;
        let passed = 0;
        timer.current = setInterval(() => {
          passed += 1;
          setProgress(Math.min(1, passed / seconds));
        }, 1000);
      },
      stop: () => {
        stopTimer();
        setProgress(0);
      },
    }),
    [],
  );
  useEffect(() => stopTimer, []);

  useEffect(() => {
    const filling = Animated.timing(filled, {
      toValue: progress * WIDTH,
      duration: progress ? 250 : 0,
      useNativeDriver: false,
    });
    filling.start();
    return () => filling.stop();
  }, [filled, progress]);

  return (
    <View style={[styles.container, containerStyle]}>
      <View
        accessible
        role="progressbar"
        aria-label={t('Progress')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(progress * 100)}
        style={[styles.bar, { backgroundColor: colors.onPrimary }]}
      >
        <Animated.View
          style={[styles.filled, { width: filled, backgroundColor: colors.primary }]}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, marginHorizontal: wp(5.33) },
  bar: {
    width: WIDTH,
    height: hp(3.34),
    borderRadius: hp(2.67),
    borderWidth: borderWidth.default,
    borderColor: '#979797',
    overflow: 'hidden',
  },
  filled: { height: '100%' },
});
