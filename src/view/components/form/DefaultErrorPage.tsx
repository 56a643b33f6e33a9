import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../theme';

/** An empty page that replaces a web page that couldn't be loaded. */
export const DefaultErrorPage = () => {
  const { colors } = useTheme();
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />;
};
