import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isSafeAddress } from '@/platform/linking/guard';

import type { WebFrameProps } from './WebFrame.types';

interface Message {
  type?: string;
  url?: string;
}

/**
 * The browser's counterpart. A page in a frame can't be watched from outside, so the pages that are
 * made for it report their address themselves.
 */
export const WebFrame = ({ source, onAddress, title, style }: WebFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);

  const receive = useEffectEvent((event: MessageEvent<Message>) => {
    const { type, url = '' } = event.data ?? {};
    if (event.source !== frame.current?.contentWindow || type !== 'lumadex:navigate') return;
    // Only a page itself can say where it is.
    if (new URL(url).origin === event.origin) onAddress?.(url);
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return (
    <View style={[styles.fill, style]}>
      {isSafeAddress(source.uri) ? (
        <iframe ref={frame} src={source.uri} title={title ?? source.uri} style={frameStyle} />
      ) : null}
    </View>
  );
};

const frameStyle = { border: 0, width: '100%', height: '100%' };
const styles = StyleSheet.create({ fill: { flex: 1 } });
