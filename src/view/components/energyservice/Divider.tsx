import { StyleSheet, View, type ViewProps } from 'react-native';

import { energyServiceColors as colors } from '../../energyServiceColors';
import { BORDER } from '../../energyServiceSizes';

interface Props extends ViewProps {
  vertical?: boolean;
}

export const Divider = ({ vertical = false, style, ...props }: Props) => (
  <View
    role="separator"
    {...props}
    style={[styles.line, vertical ? styles.vertical : styles.horizontal, style]}
  />
);

const styles = StyleSheet.create({
  line: { backgroundColor: colors.horizontalLine },
  horizontal: { width: '100%', height: BORDER.WIDTH.SM },
  vertical: { width: BORDER.WIDTH.SM, height: '100%' },
});
