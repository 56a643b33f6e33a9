import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';
import { selector } from '@/store/core/site/selectors';

import { getHeaderHeight } from './layoutHeights';
import { ThemeView } from './ThemeView';
import { WebFrame } from './WebFrame';
import type { WebFrameProps, WebSource } from './WebFrame.types';

type Props = ScreenProps<WebViewRouteParams>;

export type WebViewRouteParams = {
  title?: string;
  webViewProps?: Partial<Pick<WebFrameProps, 'source' | 'cacheEnabled' | 'incognito'>>;
  /** The address to load, where it depends on the home. It takes the place of the source. */
  toUri?: (props: Props & { selectedSite: ReturnType<typeof selector.getSelectedSite> }) => string;
  /** Deals with the phone's back key, which does nothing otherwise. */
  handlerBackPress?: (navigation: Props['navigation']) => boolean;
};

/** The screen of a web page. Whoever comes back to it finds the page that stood there, loaded anew. */
export const WebView = (props: Props) => {
  const { navigation, route } = props;
  const { title, webViewProps = {}, toUri, handlerBackPress } = route.params ?? {};
  const selectedSite = useSelector(selector.getSelectedSite);
  const headerHeight = getHeaderHeight(useSafeAreaInsets());
  const lastPage = useRef<Page>(undefined);
  const [visit, setVisit] = useState<{ count: number; page?: Page }>({ count: 0 });
  useFocusEffect(
    useCallback(() => setVisit(({ count }) => ({ count: count + 1, page: lastPage.current })), []),
  );
  useHardwareBack(
    useCallback(
      () => (handlerBackPress ? handlerBackPress(navigation) : true),
      [handlerBackPress, navigation],
    ),
  );

  // Content records may hold more. Only these options are the app's to pass on.
  const { cacheEnabled, incognito } = webViewProps;
  const source = toUri ? { uri: toUri({ ...props, selectedSite }) } : webViewProps.source;
  return (
    <ThemeView>
      <KeyboardAvoidingView
        behavior="height"
        keyboardVerticalOffset={headerHeight}
        style={styles.fill}
      >
        {source?.uri && visit.count > 0 ? (
          <WebFrame
            key={visit.count}
            source={toStanding(source, visit.page)}
            onAddress={(address) => {
              lastPage.current = { openedWith: source.uri, address };
            }}
            cacheEnabled={cacheEnabled}
            incognito={incognito}
            title={title}
          />
        ) : null}
      </KeyboardAvoidingView>
    </ThemeView>
  );
};

interface Page {
  openedWith: string;
  address: string;
}

/** What stood there belongs to the address that led to it: another home has a page of its own. */
const toStanding = (source: WebSource, page?: Page): WebSource => {
  if (page?.openedWith !== source.uri || page.address === source.uri) return source;
  // Headers may hold secrets, which are for their own site only.
  const isSameSite = new URL(page.address).origin === new URL(source.uri).origin;
  return { uri: page.address, headers: isSameSite ? source.headers : undefined };
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
