import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  borderWidth,
  bottomButton,
  bottomButtonContainer,
  bottomButtonSection,
  bottomButtonTitle,
} from '../sizes';
import { useTheme } from '../theme';
import { Button, type ButtonProps } from './Button';

interface Props extends ViewProps {
  confirmLabel: string;
  cancelLabel?: string;
  onConfirmPress?: () => void;
  /** Without it there is no cancel button. */
  onCancelPress?: () => void;
  disabledConfirm?: boolean;
  disabledCancel?: boolean;
}

/** The bottom bar of a form: the main button, with the cancel button on its left. */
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
  const { bottom } = useSafeAreaInsets();
  const ground = {
    backgroundColor: colors.surface,
    borderTopColor: colors.barShadow,
    // The background also covers the safe area at the bottom.
    marginBottom: -bottom,
    paddingBottom: bottomButtonSection.paddingVertical + bottom,
  };
  return (
    <View {...props} style={[styles.section, ground, style]}>
      {onCancelPress ? (
        <Half outlined title={cancelLabel} disabled={disabledCancel} onPress={onCancelPress} />
      ) : null}
      <Half title={confirmLabel} disabled={disabledConfirm} onPress={onConfirmPress} />
    </View>
  );
};

const Half = (props: ButtonProps) => (
  <Button
    containerStyle={bottomButtonContainer}
    buttonStyle={bottomButton}
    titleStyle={bottomButtonTitle}
    {...props}
  />
);

const styles = StyleSheet.create({
  section: { ...bottomButtonSection, borderTopWidth: borderWidth.default },
});
