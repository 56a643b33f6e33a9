import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { t } from '@/translations';

import { useScreenFocus } from '../screen/useScreenFocus';
import { wp } from '../sizes';
import type { DatePickerProps } from './DatePicker.types';
import { Dialog } from './Dialog';

/** The phone's own way to choose a day or a time, with the app's words on its buttons. */
export const DatePicker = ({ visible, ...props }: DatePickerProps) => {
  if (!visible) return null;
  return Platform.OS === 'android' ? <AndroidPicker {...props} /> : <WheelPicker {...props} />;
};

type Props = Omit<DatePickerProps, 'visible'>;
type AndroidOptions = Parameters<typeof DateTimePickerAndroid.open>[0];

const toOptions = ({ mode = 'date', value, minimumDate, maximumDate }: Props) => ({
  mode,
  value: new Date(value),
  minimumDate: minimumDate === undefined ? undefined : new Date(minimumDate),
  maximumDate: maximumDate === undefined ? undefined : new Date(maximumDate),
});

/**
 * Android's picker is a dialog itself. It opens once, however often this component renders, and
 * closes when another screen opens.
 */
const AndroidPicker = (props: Props) => {
  const { isScreenFocused } = useScreenFocus();
  const confirm = useEffectEvent((date: Date) => props.onConfirm(date.getTime()));
  const close = useEffectEvent(() => props.onClose());
  const open = useEffectEvent((handlers: Pick<AndroidOptions, 'onValueChange' | 'onDismiss'>) =>
    DateTimePickerAndroid.open({
      ...toOptions(props),
      ...handlers,
      is24Hour: true,
      positiveButton: { label: props.confirmLabel ?? t('Confirm') },
      negativeButton: { label: props.cancelLabel ?? t('Cancel') },
    }),
  );
  const dismiss = useEffectEvent(() => {
    // Fails if Android has already closed the app's window.
    DateTimePickerAndroid.dismiss(props.mode ?? 'date').catch(() => {});
  });
  useEffect(() => {
    if (!isScreenFocused) return;
    open({ onValueChange: (_, date) => confirm(date), onDismiss: () => close() });
    return () => dismiss();
  }, [isScreenFocused]);
  return null;
};

/** On iOS the picker is a wheel, whose width the system decides. It needs a dialog around it. */
const WheelPicker = (props: Props) => {
  const [value, setValue] = useState(props.value);
  return (
    <Dialog
      visible
      title={props.title}
      confirmLabel={props.confirmLabel}
      closeLabel={props.cancelLabel}
      onConfirm={() => props.onConfirm(value)}
      onClose={props.onClose}
      style={styles.dialog}
      contentStyle={styles.content}
      renderContent={() => (
        <DateTimePicker
          {...toOptions({ ...props, value })}
          display="spinner"
          locale="ja-JP"
          themeVariant="light"
          onValueChange={(_, date) => setValue(date.getTime())}
          style={styles.wheel}
        />
      )}
    />
  );
};

const styles = StyleSheet.create({
  dialog: { width: wp(92) },
  content: { paddingHorizontal: 0 },
  wheel: { alignSelf: 'center', maxWidth: '100%' },
});
