import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';

import { useHardwareBack } from '@/platform/hardwareBack';
import { system } from '@/platform/system';
import { OrvelHeader } from '@/screens/common/SignInFrame';
import { Subheader } from '@/screens/common/Subheader';
import { tAuth } from '@/translations';
import { BottomButton } from '@/view/components/BottomButton';
import { Dialog, type ModalOptions } from '@/view/components/Dialog';
import { ThemeView } from '@/view/components/ThemeView';
import { getStatusBarHeight, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  children: ReactNode;
  onHelpPress: () => void;
  buttonLabel: string;
  onButtonPress: () => void;
  dialog: ModalOptions;
}

/** The first profile has no way back: a home needs it. */
export const ProfileFrame = ({
  children,
  onHelpPress,
  buttonLabel,
  onButtonPress,
  dialog,
}: Props) => {
  const { colors } = useTheme();
  useHardwareBack();
  return (
    <ThemeView backgroundColor={colors.surface}>
      <KeyboardAvoidingView
        style={styles.fill}
        behavior={system.os === 'ios' ? 'padding' : undefined}
      >
        <ScrollView
          style={styles.fill}
          contentContainerStyle={styles.form}
          keyboardShouldPersistTaps="handled"
        >
          <OrvelHeader />
          <View style={styles.fields}>
            <Subheader onHelpPress={onHelpPress}>{tAuth('Profile Setting')}</Subheader>
            {children}
          </View>
        </ScrollView>
        <BottomButton confirmLabel={buttonLabel} onConfirmPress={onButtonPress} />
      </KeyboardAvoidingView>
      <Dialog {...dialog} />
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { paddingTop: getStatusBarHeight(), paddingBottom: padding.vertical.xl },
  fields: { paddingHorizontal: padding.horizontal.xl },
});
