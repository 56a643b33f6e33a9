import { StyleSheet } from 'react-native';

import { smallestTarget } from '../../sizes';
import { Touchable, type TouchableProps } from '../Touchable';

/** The touch area around a checkbox, radio button or switch without a label. */
export const MarkTarget = ({ style, ...props }: TouchableProps) => (
  <Touchable {...props} style={[styles.target, style]} />
);

const styles = StyleSheet.create({
  target: {
    minWidth: smallestTarget,
    minHeight: smallestTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
