import { StyleSheet } from 'react-native';

import { hd } from '../../sizes';
import { Touchable, type TouchableProps } from '../Touchable';
import { CheckMark, type CheckStatus } from './CheckMark';

interface Props extends Omit<TouchableProps, 'children'> {
  status: CheckStatus;
  color?: string;
  uncheckedColor?: string;
}

const toState = (status: CheckStatus) =>
  status === 'indeterminate' ? 'mixed' : status === 'checked';

/** A box to tick that stands alone. With words beside it, it's a CheckboxText. */
export const CustomCheckbox = ({ status, color, uncheckedColor, disabled, ...props }: Props) => (
  <Touchable
    role="checkbox"
    aria-checked={toState(status)}
    {...props}
    disabled={disabled}
    style={[styles.target, props.style]}
  >
    <CheckMark
      status={status}
      disabled={!!disabled}
      color={color}
      uncheckedColor={uncheckedColor}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  target: { width: hd(44), height: hd(44), alignItems: 'center', justifyContent: 'center' },
});
