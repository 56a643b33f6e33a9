import { useMemo, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { apiClients } from '@/api/apiClients';
import { openUrl } from '@/platform/linking/openUrl';
import { NavigationService } from '@/platform/navigation';
import { system } from '@/platform/system';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Dialog, type ModalOptions } from '@/view/components/Dialog';
import { getHeaderHeight } from '@/view/components/layoutHeights';
import { Loading } from '@/view/components/Loading';
import { MaintenanceContent } from '@/view/components/MaintenanceContent';
import { ThemeView } from '@/view/components/ThemeView';
import { UnderlineLinkedText } from '@/view/components/UnderlineLinkedText';
import { borderWidth, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { signInWithTokens, toSource, type CallbackData } from './memberSite';
import { SignInWebView } from './SignInWebView';

const { CORVANE_LUMADEX } = domain.constant.EXTERNAL_SERVICE.TYPE;
const { getPassword, getUserID, getWebLogin } = apiClients.userConfirm;

/** The member signs in on the utility's own page; no password is typed into the app. */
export const CustomSignIn = () => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const [modalOptions, setModalOptions] = useState<ModalOptions>({});
  const [signedIn, setSignedIn] = useState(false);
  const source = useMemo(() => toSource(CORVANE_LUMADEX), []);
  const hide = () => setModalOptions({ visible: false });

  const signIn = async (data: CallbackData) => {
    try {
      await signInWithTokens(data);
      NavigationService.navigate('AppLoader');
    } catch {
      setModalOptions({
        visible: true,
        type: 'error',
        title: t('SignIn Failure'),
        content: t(
          'Login failed with an unexpected error. Please try again or log out and try again.',
        ),
        closeLabel: t('Sign Out'),
        onClose: () => void dispatch(domain.actions.main.signOut.request()).catch(() => {}),
        confirmLabel: t('Retry'),
        onConfirm: () => {
          hide();
          void signIn(data);
        },
      });
    }
    setSignedIn(true);
  };

  const showMaintenance = () =>
    setModalOptions({
      visible: true,
      type: 'error',
      title: t('under_maintenance'),
      renderContent: () => <MaintenanceContent />,
      onClose: () => {
        hide();
        NavigationService.navigate('Intro');
      },
    });

  return (
    <ThemeView backgroundColor={colors.surface}>
      <KeyboardAvoidingView
        style={styles.fill}
        behavior={system.os === 'android' ? 'height' : undefined}
        keyboardVerticalOffset={system.os === 'android' ? getHeaderHeight() : 0}
      >
        {signedIn ? (
          // The page is gone. What isn't asked about in a dialog is being tried again.
          <View style={styles.fill}>
            <Loading visible={!modalOptions.visible} noModal />
          </View>
        ) : (
          <SignInWebView
            source={source}
            eventType="access_token"
            title={t('Sign In')}
            onSignIn={signIn}
            onMaintenance={showMaintenance}
          />
        )}
      </KeyboardAvoidingView>
      <View style={[styles.links, { borderTopColor: colors.border }]}>
        <UnderlineLinkedText onPress={() => void openUrl(getUserID())}>
          {t('Those who have forgotten the user ID')}
        </UnderlineLinkedText>
        <UnderlineLinkedText onPress={() => void openUrl(getPassword())}>
          {t('for those who have forgotten their password')}
        </UnderlineLinkedText>
        <UnderlineLinkedText onPress={() => void openUrl(getWebLogin())}>
          {t('WEB login')}
        </UnderlineLinkedText>
      </View>
      <Dialog {...modalOptions} />
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  links: { borderTopWidth: borderWidth.default, paddingVertical: padding.vertical.sm },
});
