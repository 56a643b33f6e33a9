import { useRef } from 'react';
import { WebView } from 'react-native-webview';

import { isSafeAddress } from '@/platform/linking/guard';

import { DefaultErrorPage } from './form/DefaultErrorPage';
import { Loading } from './Loading';
import type { WebFrameProps } from './WebFrame.types';

/** A web page inside the app. */
export const WebFrame = ({ source, onAddress, title, ...props }: WebFrameProps) => {
  const view = useRef<WebView<object>>(null);
  const told = useRef<string>(undefined);

  const mayLoad = (url: string) => {
    told.current = url;
    return isSafeAddress(url) && onAddress?.(url) !== false;
  };
  // Android doesn't ask before every load: not for the first one, nor after a form was sent.
  const handleStart = (url: string) => {
    if (url !== told.current && !mayLoad(url)) view.current?.stopLoading();
  };

  if (!isSafeAddress(source.uri)) return <DefaultErrorPage />;
  return (
    <WebView<object>
      {...props}
      ref={view}
      source={source}
      accessibilityLabel={title}
      // Pictures of older pages load, their scripts don't.
      mixedContentMode="compatibility"
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isTopFrame === false ? isSafeAddress(url) : mayLoad(url)
      }
      onLoadStart={({ nativeEvent }) => handleStart(nativeEvent.url)}
      startInLoadingState
      renderLoading={() => <Loading visible noModal />}
      renderError={() => <DefaultErrorPage />}
    />
  );
};
