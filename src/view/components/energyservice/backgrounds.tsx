import { StyleSheet, View, type ViewProps } from 'react-native';

import { energyServiceColors } from '../../energyServiceColors';
import { BORDER } from '../../energyServiceSizes';
import { withErrorBoundary } from '../withErrorBoundary';

/** The background of a sheet at the bottom of the screen, with round upper corners. */
export const CardBackground = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.card, style]} />
);

export const ThemeBackground = withErrorBoundary(
  ({ testID, style, children }: Pick<ViewProps, 'testID' | 'style' | 'children'>) => (
    <View testID={testID} style={[styles.ground, style]}>
      {children}
    </View>
  ),
);

const styles = StyleSheet.create({
  card: {
    borderTopLeftRadius: BORDER.RADIUS.CARD.DEFAULT,
    borderTopRightRadius: BORDER.RADIUS.CARD.DEFAULT,
    overflow: 'hidden',
    backgroundColor: energyServiceColors.background,
  },
  ground: { flex: 1, backgroundColor: energyServiceColors.primary },
});
