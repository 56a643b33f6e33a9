import { StyleSheet, View } from 'react-native';

import { dateTime, t } from '@/translations';

import { wd } from '../sizes';
import { PickerWheel } from './form/PickerWheel';
import { Title } from './typography';

interface Props {
  value: number;
  onChange: (value: number) => void;
}

const toNumerals = (count: number) =>
  Array.from({ length: count }, (_, index) => String(index).padStart(2, '0'));
const hours = toNumerals(24);
const minutes = toNumerals(60);

/** A time of day on two wheels. */
export const ClockWheels = ({ value, onChange }: Props) => {
  const time = dateTime(value);
  return (
    <View style={styles.row}>
      <View style={styles.wheel}>
        <PickerWheel
          list={hours}
          value={time.hour()}
          accessibilityLabel={t('Hour of the clock')}
          onValueChange={(hour) => onChange(time.hour(hour).valueOf())}
        />
      </View>
      <Title bold>:</Title>
      <View style={styles.wheel}>
        <PickerWheel
          list={minutes}
          value={time.minute()}
          accessibilityLabel={t('Minute of the clock')}
          onValueChange={(minute) => onChange(time.minute(minute).valueOf())}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: wd(8) },
  wheel: { flex: 1 },
});
