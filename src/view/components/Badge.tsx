import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { iconSize, padding } from '../sizes';
import { useTheme } from '../theme';
import { CaptionSmall } from './typography';

interface Props {
  /** A word or a number. Without one the badge is a dot. */
  children?: string | number;
  visible?: boolean;
  /** The height. The badge grows with its words. */
  size?: number;
  color?: string;
  textColor?: string;
  /** What a dot means, for screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const LINE = CaptionSmall.FONT_SIZE * 1.5;

/** A dot or a short text that marks something as new, or names its kind. */
export const Badge = ({
  children,
  visible = true,
  size = children === undefined ? iconSize.badge : LINE,
  color,
  textColor,
  label,
  style,
  testID,
}: Props) => {
  const { colors } = useTheme();
  if (!visible) return null;
  const pill = {
    minWidth: size,
    minHeight: size,
    borderRadius: size / 2,
    backgroundColor: color ?? colors.status.alarm,
  };
  return (
    <View
      testID={testID}
      role={label ? 'img' : undefined}
      accessibilityLabel={label}
      style={[styles.badge, pill, style]}
    >
      {children === undefined ? null : (
        <CaptionSmall
          bold
          numberOfLines={1}
          color={textColor ?? colors.onSecondary}
          style={[{ lineHeight: size }, size >= LINE && styles.words]}
        >
          {children}
        </CaptionSmall>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  words: { paddingHorizontal: padding.horizontal.md },
});
