import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { borderWidth, bottomButton, bottomButtonContainer, bottomButtonSection } from '../sizes';
import { useTheme } from '../theme';
import { ActiveButton } from './ActiveButton';
import { H5 } from './typography';

interface Props extends ViewProps {
  confirmLabel: string;
  cancelLabel?: string;
  onConfirmPress?: () => void;
  onCancelPress?: () => void;
  disabledConfirm?: boolean;
  disabledCancel?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The foot of a form: the main action, and the way back on its left. */
export const BottomButton = ({
  confirmLabel,
  cancelLabel,
  onConfirmPress,
  onCancelPress,
  disabledConfirm,
  disabledCancel,
  style,
  ...props
}: Props) => {
  const { colors } = useTheme();
  const ground = { backgroundColor: colors.surface, borderTopColor: colors.border };
  return (
    <View {...props} style={[styles.section, ground, style]}>
      {onCancelPress ? (
        <View style={bottomButtonContainer}>
          <ActiveButton
            outlined
            label={cancelLabel}
            textComponent={H5}
            style={bottomButton}
            disabled={disabledCancel}
            onPress={onCancelPress}
          />
        </View>
      ) : null}
      <View style={bottomButtonContainer}>
        <ActiveButton
          label={confirmLabel}
          textComponent={H5}
          style={bottomButton}
          disabled={disabledConfirm}
          onPress={onConfirmPress}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { ...bottomButtonSection, borderTopWidth: borderWidth.default },
});
