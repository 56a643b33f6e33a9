import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { palette } from '../palette';
import { borderWidth, elevation, margin, padding, radius } from '../sizes';
import { useTheme } from '../theme';
import { Pressable, type PressableProps } from './Pressable';
import { shadowStyle } from './shadowStyle';

/** The common look of the home's cards. */
export const defaultStyle = StyleSheet.create({
  card: {
    borderRadius: radius.default,
    marginHorizontal: margin.horizontal.card,
    marginVertical: margin.vertical.card,
    borderWidth: borderWidth.default,
    borderColor: palette.lightGrey,
    overflow: 'hidden',
  },
});

interface CardProps extends ViewProps, Pick<PressableProps, 'onPress' | 'onLongPress'> {
  innerContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A surface for related content. It gets a shadow while it is pressed. */
const CardSurface = ({
  onPress,
  onLongPress,
  style,
  innerContainerStyle,
  testID,
  children,
  ...props
}: CardProps) => {
  const { colors, roundness } = useTheme();
  const [isPressed, setPressed] = useState(false);
  const surface = { borderRadius: roundness, backgroundColor: colors.surface };
  const inner = [styles.inner, innerContainerStyle];
  return (
    <View {...props} style={[surface, isPressed && raised, style]}>
      {onPress || onLongPress ? (
        <Pressable
          role="button"
          testID={testID}
          onPress={onPress}
          onLongPress={onLongPress}
          onPressIn={() => setPressed(!!onPress)}
          onPressOut={() => setPressed(false)}
          style={inner}
        >
          {children}
        </Pressable>
      ) : (
        <View testID={testID} style={inner}>
          {children}
        </View>
      )}
    </View>
  );
};

const Content = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.content, style]} />
);

const Actions = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.actions, style]} />
);

export const Card = Object.assign(CardSurface, { Content, Actions });

const raised = shadowStyle({
  shadowColor: palette.shadowGrey,
  shadowOffset: { height: 2 },
  shadowRadius: 8,
  shadowOpacity: 0.2,
  elevation: elevation.md,
});

const styles = StyleSheet.create({
  inner: { flexGrow: 1 },
  content: { padding: padding.horizontal.card },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: margin.horizontal.md,
    padding: padding.horizontal.md,
  },
});
