import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';
import { selector } from '@/store/core/site/selectors';

import { getHeaderHeight } from './layoutHeights';
import { ThemeView } from './ThemeView';
import type { WebFrameProps } from './WebFrame.types';
import { WebPage } from './WebPage';

type Props = ScreenProps<WebViewRouteParams>;

export type WebViewRouteParams = {
  title?: string;
  webViewProps?: Partial<Pick<WebFrameProps, 'source' | 'cacheEnabled' | 'incognito'>>;
  /** Returns the address to load, if it depends on the home. Replaces the source. */
  toUri?: (props: Props & { selectedSite: ReturnType<typeof selector.getSelectedSite> }) => string;
  /** Handles the phone's back key, which does nothing by default. */
  handlerBackPress?: (navigation: Props['navigation']) => boolean;
};

/** The screen of a web page. */
export const WebView = (props: Props) => {
  const { navigation, route } = props;
  const { title, webViewProps = {}, toUri, handlerBackPress } = route.params ?? {};
  const selectedSite = useSelector(selector.getSelectedSite);
  const headerHeight = getHeaderHeight(useSafeAreaInsets());
  useHardwareBack(() => (handlerBackPress ? handlerBackPress(navigation) : true));

  // Records from the server may contain other options, which aren't passed on.
  const { cacheEnabled, incognito } = webViewProps;
  const source = toUri ? { uri: toUri({ ...props, selectedSite }) } : webViewProps.source;
  return (
    <ThemeView>
      <KeyboardAvoidingView
        behavior="height"
        keyboardVerticalOffset={headerHeight}
        style={styles.fill}
      >
        {source?.uri ? (
          <WebPage
            source={source}
            cacheEnabled={cacheEnabled}
            incognito={incognito}
            title={title}
          />
        ) : null}
      </KeyboardAvoidingView>
    </ThemeView>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
