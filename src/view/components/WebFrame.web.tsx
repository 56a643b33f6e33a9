import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isSafeAddress } from '@/platform/linking/guard';

import { DefaultErrorPage } from './form/DefaultErrorPage';
import { Loading } from './Loading';
import { readPageAddress } from './pageAddress';
import type { WebFrameProps } from './WebFrame.types';

/**
 * The browser's counterpart. A page in a frame can't be watched from outside, so the pages that are
 * made for it report their address themselves.
 */
export const WebFrame = ({ source, onAddress, title, style }: WebFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);

  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    const shown = frame.current;
    if (!shown || event.source !== shown.contentWindow) return;
    const address = readPageAddress(event, source.uri);
    if (address !== null && onAddress?.(address) === false) shown.src = 'about:blank';
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={[styles.fill, style]}>
      {isSafeAddress(source.uri) ? (
        <>
          <iframe
            ref={frame}
            src={source.uri}
            title={title ?? source.uri}
            style={frameStyle}
            onLoad={() => setIsLoading(false)}
          />
          <Loading visible={isLoading} noModal />
        </>
      ) : (
        <DefaultErrorPage />
      )}
    </View>
  );
};

const frameStyle = { border: 0, width: '100%', height: '100%' };
const styles = StyleSheet.create({ fill: { flex: 1 } });
