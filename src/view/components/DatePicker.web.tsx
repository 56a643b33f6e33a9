import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { wd } from '../sizes';
import { Calendar } from './Calendar';
import { ClockWheels } from './ClockWheels';
import type { DatePickerProps } from './DatePicker.types';
import { Dialog } from './Dialog';

/** Our own picker, because no browser has one that obeys bounds and speaks the app's language. */
export const DatePicker = ({ visible, ...props }: DatePickerProps) =>
  visible ? <OpenPicker {...props} /> : null;

const OpenPicker = ({
  mode = 'date',
  value,
  minimumDate,
  maximumDate,
  title,
  confirmLabel,
  cancelLabel,
  onConfirm,
  onClose,
}: Omit<DatePickerProps, 'visible'>) => {
  const [chosen, setChosen] = useState(value);
  return (
    <Dialog
      visible
      title={title}
      confirmLabel={confirmLabel}
      closeLabel={cancelLabel}
      onConfirm={() => onConfirm(chosen)}
      onClose={onClose}
      style={mode === 'date' && styles.wide}
      renderContent={() =>
        mode === 'date' ? (
          <Calendar
            value={chosen}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            onChange={setChosen}
          />
        ) : (
          <ClockWheels value={chosen} onChange={setChosen} />
        )
      }
    />
  );
};

const styles = StyleSheet.create({ wide: { width: wd(343) } });
