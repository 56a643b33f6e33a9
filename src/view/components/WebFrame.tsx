import { WebView } from 'react-native-webview';

import { isSafeAddress } from '@/platform/linking/guard';

import type { WebFrameProps } from './WebFrame.types';

/** A web page inside the app. */
export const WebFrame = ({ source, onAddress, title, ...props }: WebFrameProps) =>
  isSafeAddress(source.uri) ? (
    <WebView
      {...props}
      source={source}
      accessibilityLabel={title}
      // Pictures of older pages load, their scripts don't.
      mixedContentMode="compatibility"
      onShouldStartLoadWithRequest={({ url }) => isSafeAddress(url) && onAddress?.(url) !== false}
      renderError={() => <></>}
    />
  ) : null;
