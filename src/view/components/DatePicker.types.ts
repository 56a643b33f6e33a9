export interface DatePickerProps {
  visible: boolean;
  mode?: 'date' | 'time';
  /** The moment that is chosen at first, in milliseconds. */
  value: number;
  /** Days before and after these can't be chosen. */
  minimumDate?: number;
  maximumDate?: number;
  title?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  onConfirm: (value: number) => void;
  onClose: () => void;
}
