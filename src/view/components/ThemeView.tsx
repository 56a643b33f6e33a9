import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { getBottomSpace } from '../sizes';
import { useTheme } from '../theme';
import { getBottomHeight } from './layoutHeights';
import { withErrorBoundary } from './withErrorBoundary';

interface Props {
  style?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
  backgroundColor?: string;
  /** Leaves room for the tab bar. */
  tabBarVisible?: boolean;
  isLandscape?: boolean;
}

/** The ground of a screen. */
export const ThemeView = withErrorBoundary(
  ({
    style,
    innerStyle,
    children,
    testID,
    backgroundColor,
    tabBarVisible = false,
    isLandscape = false,
  }: Props) => {
    const { colors } = useTheme();
    const inner = { marginBottom: tabBarVisible ? getBottomHeight(isLandscape) : getBottomSpace() };
    return (
      <View
        testID={testID}
        style={[styles.fill, { backgroundColor: backgroundColor ?? colors.background }, style]}
      >
        <View style={[styles.fill, inner, innerStyle]}>{children}</View>
      </View>
    );
  },
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
