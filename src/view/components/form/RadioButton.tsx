import type { TouchableProps } from '../Touchable';
import { MarkTarget } from './MarkTarget';
import { RadioMark } from './RadioMark';

interface Props<Value> extends Omit<TouchableProps, 'children' | 'onPress'> {
  /** What this choice stands for. */
  value: Value;
  status: 'checked' | 'unchecked';
  color?: string;
  /** Without a handler a touch belongs to the row around the button. */
  onPress?: (value: Value) => void;
}

const Android = <Value,>({ value, status, color, disabled, onPress, ...props }: Props<Value>) => {
  const mark = <RadioMark selected={status === 'checked'} disabled={!!disabled} color={color} />;
  return onPress ? (
    <MarkTarget
      role="radio"
      aria-checked={status === 'checked'}
      {...props}
      disabled={disabled}
      onPress={() => onPress(value)}
    >
      {mark}
    </MarkTarget>
  ) : (
    mark
  );
};

/** A single radio button. For a whole list, use `RadioList`. */
export const RadioButton = { Android };
