import { StyleSheet } from 'react-native';

import { smallestTarget } from '../../sizes';
import { Touchable, type TouchableProps } from '../Touchable';

/** Room for a finger around the mark of a control that stands alone. */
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
