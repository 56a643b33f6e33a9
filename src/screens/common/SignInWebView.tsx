import { useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { system } from '@/platform/system';
import { t } from '@/translations';
import { getHeaderHeight } from '@/view/components/layoutHeights';
import { MaintenanceContent } from '@/view/components/MaintenanceContent';
import { Loading } from '@/view/components/uiComponents';
import { WebFrame } from '@/view/components/WebFrame';
import type { WebSource } from '@/view/components/WebFrame.types';
import { FailureLine } from '@/view/screen/FailureLine';
import { useDialogs } from '@/view/screen/useDialogs';
import { useLoad } from '@/view/screen/useLoad';
import { toCommonFailure } from '@/view/screen/useSend';

import { maintenanceChecker, readCallback, type CallbackData } from './signInPage';

interface Props {
  /** The page, with what it must know of the member; after a failure with the one that has failed. */
  toSource: (failed?: WebSource) => WebSource | Promise<WebSource>;
  /** The key whose presence in the callback means that the member has signed in. */
  eventType: string;
  /** From now on the page has nothing more to say. */
  onSignIn: (data: CallbackData) => void;
  /** The page can't be opened, and the member has read why. */
  onMaintenance: () => void;
  title?: string;
}

/**
 * A sign-in page of another service. It ends when the page leads back to the app, and knows nobody from
 * an earlier visit: the phone may have been handed on.
 */
export const SignInWebView = ({ toSource, eventType, onSignIn, onMaintenance, title }: Props) => {
  const { tell } = useDialogs();
  const headerHeight = getHeaderHeight(useSafeAreaInsets());
  const [source, setSource] = useState<WebSource>();
  const [failed, setFailed] = useState<WebSource>();
  const hasCaught = useRef(false);

  const { reload } = useLoad(async () => {
    setFailed(undefined);
    try {
      const page = await toSource(failed);
      if (!(await maintenanceChecker(page.uri))) return setSource(page);
      await tell({
        type: 'error',
        title: t('under_maintenance'),
        renderContent: () => <MaintenanceContent />,
      });
    } catch {
      await tell(toCommonFailure());
    }
    onMaintenance();
  });

  const fail = () => {
    setFailed(source);
    setSource(undefined);
  };

  /** The callback is caught once, and its page never loads where the phone can keep it from it. */
  const handleUrlChange = (address: string) => {
    const data = readCallback(address, eventType);
    if (!data) return true;
    if (!hasCaught.current) onSignIn(data);
    hasCaught.current = true;
    return false;
  };

  return (
    <KeyboardAvoidingView
      style={styles.fill}
      behavior={system.os === 'android' ? 'height' : undefined}
      keyboardVerticalOffset={system.os === 'android' ? headerHeight : 0}
    >
      {failed ? (
        <View style={styles.middle}>
          <FailureLine onRetry={reload}>{t('This screen could not be shown.')}</FailureLine>
        </View>
      ) : source ? (
        <WebFrame
          incognito
          source={source}
          title={title}
          onAddress={handleUrlChange}
          onFailure={fail}
          onRefusal={fail}
          // What was typed there has gone with its session.
          onEnd={() => {
            setSource(undefined);
            reload();
          }}
        />
      ) : (
        <Loading visible noModal />
      )}
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
});
