import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../theme';

/** What stands in place of a page that could not be loaded. */
export const DefaultErrorPage = () => {
  const { colors } = useTheme();
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />;
};
