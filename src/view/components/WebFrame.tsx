import { useRef, useState } from 'react';
import { WebView } from 'react-native-webview';

import { isSafeAddress } from '@/platform/linking/guard';

import { DefaultErrorPage } from './form/DefaultErrorPage';
import { Loading } from './Loading';
import { createPageLoads } from './pageLoads';
import type { WebFrameProps } from './WebFrame.types';

/** A web page inside the app. */
export const WebFrame = ({ source, onAddress, onFailure, title, ...props }: WebFrameProps) => {
  const view = useRef<WebView<object>>(null);
  const [loads] = useState(createPageLoads);
  const hasStood = useRef(false);
  if (!isSafeAddress(source.uri)) return <DefaultErrorPage />;
  return (
    <WebView<object>
      {...props}
      ref={view}
      source={source}
      accessibilityLabel={title}
      mixedContentMode="compatibility"
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isTopFrame === false ? isSafeAddress(url) : loads.mayStart(url, onAddress)
      }
      onLoadStart={({ nativeEvent }) => {
        if (!loads.mayGoOn(nativeEvent.url, onAddress)) view.current?.stopLoading();
      }}
      onLoad={() => {
        hasStood.current = true;
      }}
      // Later pages may refuse with a page of their own, as after a wrong password.
      onHttpError={() => hasStood.current || onFailure?.()}
      onError={onFailure}
      startInLoadingState
      renderLoading={() => <Loading visible noModal />}
      renderError={() => <DefaultErrorPage />}
    />
  );
};
