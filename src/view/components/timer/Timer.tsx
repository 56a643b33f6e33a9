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
  /** The moment at which the member is told. Without one they choose how long it takes. */
  targetTime?: number | null;
  onStoppedTimer?: () => void;
  onStopPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** When to be reminded of an appliance that runs: first chosen, then counted down. */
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

/** The appliance runs, and nobody will be reminded of it. */
const NoSettingView = () => (
  <View style={styles.box}>
    <Title bold>{t('No setting')}</Title>
  </View>
);

const styles = StyleSheet.create({
  box: { minHeight: height.input, alignItems: 'center', justifyContent: 'center' },
});
