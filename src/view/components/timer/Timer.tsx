import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';

import { height } from '../../sizes';
import type { OptionValue } from '../form/options';
import { PulldownPicker, type LabelDetails } from '../form/PulldownPicker';
import { Title } from '../typography';
import { SETTING_TIMER_LIST, toI18LabelList } from './settingTimers';
import { TimerCountdown } from './TimerCountdown';

interface PickerProps {
  timerValue?: OptionValue | null;
  onChangeTimerValue?: (category: undefined, value: OptionValue) => void;
  isStarted?: boolean;
  formatLabel?: (details: LabelDetails) => string;
  /** What the time is chosen for. */
  pickerTitle?: string;
  disabled?: boolean;
}

interface Props extends PickerProps {
  /** When the member is reminded: Unix time in milliseconds. Without it, a time can be chosen. */
  targetTime?: number | null;
  onStoppedTimer?: () => void;
  onStopPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A reminder for a running appliance: first the member chooses a time, then it counts down. */
export const Timer = ({
  targetTime,
  onStoppedTimer,
  onStopPress,
  disabled,
  containerStyle,
  ...picker
}: Props) => (
  <View style={containerStyle}>
    {targetTime ? (
      <TimerCountdown
        targetTime={targetTime}
        onStoppedTimer={onStoppedTimer}
        onStopPress={onStopPress}
        disabled={disabled}
      />
    ) : (
      <TimerPicker {...picker} disabled={disabled} />
    )}
  </View>
);

const TimerPicker = ({
  timerValue,
  onChangeTimerValue,
  isStarted = false,
  formatLabel,
  pickerTitle,
  disabled,
}: PickerProps) =>
  isStarted ? (
    <NoSettingView />
  ) : (
    <PulldownPicker
      list={toI18LabelList(SETTING_TIMER_LIST)}
      valueKey="value"
      value={timerValue}
      onChangeValue={onChangeTimerValue}
      formatLabel={formatLabel}
      pickerTitle={pickerTitle}
      disabled={disabled}
    />
  );

/** Shown while the appliance runs without a reminder. */
const NoSettingView = () => (
  <View style={styles.box}>
    <Title bold>{t('No setting')}</Title>
  </View>
);

const styles = StyleSheet.create({
  box: { minHeight: height.input, alignItems: 'center', justifyContent: 'center' },
});
