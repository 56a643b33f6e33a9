import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lightTheme, ThemeContext, useTheme } from '../theme';
import { Gradient } from './Gradient';
import { getBottomHeight } from './layoutHeights';
import { withErrorBoundary } from './withErrorBoundary';

interface Props {
  style?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
  backgroundColor?: string;
  isGradient?: boolean;
  /** Leaves room for the tab bar. */
  tabBarVisible?: boolean;
  isLandscape?: boolean;
}

/** The background of a screen. */
export const ThemeView = withErrorBoundary(
  ({
    style,
    innerStyle,
    children,
    testID,
    backgroundColor,
    isGradient = false,
    tabBarVisible = false,
    isLandscape = false,
  }: Props) => {
    const theme = useTheme();
    const { colors, gradient } = theme;
    const [top, bottom] = gradient.background.colors;
    const insets = useSafeAreaInsets();
    const inner = {
      marginBottom: tabBarVisible ? getBottomHeight(insets, isLandscape) : insets.bottom,
    };
    return (
      <View
        testID={testID}
        style={[styles.fill, { backgroundColor: backgroundColor ?? colors.background }, style]}
      >
        {isGradient ? (
          <Gradient colors={[backgroundColor ?? top, backgroundColor ?? bottom]} />
        ) : null}
        {/* The gradient is light in the dark theme too, and so its texts are dark. */}
        <ThemeContext.Provider value={isGradient ? lightTheme : theme}>
          <View style={[styles.fill, inner, innerStyle]}>{children}</View>
        </ThemeContext.Provider>
      </View>
    );
  },
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
