import type { TouchableProps } from '../Touchable';
import { CheckMark, type CheckStatus } from './CheckMark';
import { MarkTarget } from './MarkTarget';

interface Props extends Omit<TouchableProps, 'children'> {
  status: CheckStatus;
  color?: string;
  uncheckedColor?: string;
}

const toState = (status: CheckStatus) =>
  status === 'indeterminate' ? 'mixed' : status === 'checked';

/** A checkbox without a label. For one with a label, use `CheckboxText`. */
export const CustomCheckbox = ({ status, color, uncheckedColor, disabled, ...props }: Props) => (
  <MarkTarget role="checkbox" aria-checked={toState(status)} {...props} disabled={disabled}>
    <CheckMark
      status={status}
      disabled={!!disabled}
      color={color}
      uncheckedColor={uncheckedColor}
    />
  </MarkTarget>
);
