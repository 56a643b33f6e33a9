import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';

import { hd, height, iconSize } from '../../sizes';
import { SvgUri } from '../SvgUri';
import { Touchable } from '../Touchable';
import { tabular, Title } from '../typography';
import { toClock, toTimeInfo } from './timeInfo';
import { TimerManager } from './TimerManager';

interface Props {
  targetTime: number;
  onStoppedTimer?: () => void;
  onStopPress?: () => void;
  disabled?: boolean;
}

const toReading = (targetTime: number) => ({
  clock: toClock(toTimeInfo(targetTime)),
  isAhead: targetTime >= Date.now(),
});

/** The time left. It pauses while its screen isn't focused, and then follows the clock again. */
export const TimerCountdown = ({ targetTime, onStoppedTimer, onStopPress, disabled }: Props) => {
  const [{ clock, isAhead }, setReading] = useState(() => toReading(targetTime));
  const report = useRef(onStoppedTimer);
  useEffect(() => {
    report.current = onStoppedTimer;
  });
  /** The `targetTime` whose end was reported: a return to the screen doesn't report it again. */
  const reported = useRef<number>(undefined);

  useFocusEffect(
    useCallback(() => {
      const read = () => setReading(toReading(targetTime));
      read();
      if (reported.current === targetTime) return;
      const manager = new TimerManager({
        timestamp: targetTime,
        onStoppedTimer: () => {
          reported.current = targetTime;
          report.current?.();
        },
      });
      manager.start(read);
      return () => manager.stop();
    }, [targetTime]),
  );

  return (
    <View style={styles.box}>
      <Title bold role="timer" style={tabular}>
        {t(isAhead ? 'Target label remaining' : 'Target label left', { targetLabel: clock })}
      </Title>
      {onStopPress ? (
        <Touchable
          accessibilityLabel={t('Target stop', { target: 'Eco timer' })}
          disabled={disabled}
          onPress={onStopPress}
          style={styles.stop}
        >
          <SvgUri svgXmlData={svgIcons.stopButton} width={iconSize.sm} height={iconSize.sm} />
        </Touchable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { minHeight: height.input, alignItems: 'center', justifyContent: 'center' },
  stop: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: hd(44),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
