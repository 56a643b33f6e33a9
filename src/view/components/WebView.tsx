import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';
import { selector } from '@/store/core/site/selectors';

import { getHeaderHeight } from './layoutHeights';
import { ThemeView } from './ThemeView';
import { WebFrame } from './WebFrame';
import type { WebFrameProps } from './WebFrame.types';

type Props = ScreenProps<WebViewRouteParams>;

export type WebViewRouteParams = {
  title?: string;
  webViewProps?: Partial<Pick<WebFrameProps, 'source' | 'cacheEnabled' | 'incognito'>>;
  /** The address to load, where it depends on the home. It takes the place of the source. */
  toUri?: (props: Props & { selectedSite: ReturnType<typeof selector.getSelectedSite> }) => string;
  /** Deals with the phone's back key, which does nothing otherwise. */
  handlerBackPress?: (navigation: Props['navigation']) => boolean;
};

/** The screen of a web page. It loads anew whenever the member comes to it. */
export const WebView = (props: Props) => {
  const { navigation, route } = props;
  const { title, webViewProps = {}, toUri, handlerBackPress } = route.params ?? {};
  const selectedSite = useSelector(selector.getSelectedSite);
  const [visits, setVisits] = useState(0);
  useFocusEffect(useCallback(() => setVisits((count) => count + 1), []));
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
        keyboardVerticalOffset={getHeaderHeight()}
        style={styles.fill}
      >
        {source && visits > 0 ? (
          <WebFrame
            key={visits}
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
