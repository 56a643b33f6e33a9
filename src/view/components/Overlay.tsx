import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Portal } from 'react-native-paper';

import { padding } from '../sizes';
import { useTheme } from '../theme';

interface Props {
  visible: boolean;
  /** A touch beside the box. Without it only the box itself leads on. */
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children: ReactNode;
}

/** Something that lies above every screen and takes their touches. The last one shown lies on top. */
export const Overlay = ({ visible, onDismiss, style, accessibilityLabel, children }: Props) => {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  if (!visible) return null;
  return (
    <Portal>
      <View style={[styles.ground, { height }]} accessibilityViewIsModal>
        <Pressable
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.backdrop }]}
          onPress={onDismiss}
          accessible={false}
          focusable={false}
        />
        <View
          role="dialog"
          aria-modal
          accessibilityLabel={accessibilityLabel}
          style={[styles.box, style]}
        >
          {children}
        </View>
      </View>
    </Portal>
  );
};

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: padding.vertical.xl,
  },
  box: { maxHeight: '100%' },
});
