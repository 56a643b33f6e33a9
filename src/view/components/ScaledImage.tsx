import type { ImageProps } from 'expo-image';
import { useState, type ReactNode } from 'react';

import { Image } from './Image';

interface Props extends Omit<ImageProps, 'source' | 'onLoad' | 'onError'> {
  source: string | number | { uri?: string };
  /** Stands in the place of a picture that can't be loaded. */
  fallback?: ReactNode;
}

/** Width by height of every picture seen so far, so that a list doesn't jump when it comes back. */
const proportions = new Map<string, number>();

/** Most pictures are about as wide as this until they are known. */
const FIRST_GUESS = 16 / 9;

const toAddress = (source: Props['source']) =>
  String(typeof source === 'object' ? (source.uri ?? '') : source);

/** A signed address is signed anew each time, and still leads to the same picture. */
const toKey = (address: string) =>
  /[?&]X-Amz-Date=/.test(address) ? address.split('?')[0]! : address;

/** A picture from elsewhere, as wide as it is told to be and as high as it needs. */
export const ScaledImage = ({ source, fallback = null, style, ...props }: Props) => {
  const address = toAddress(source);
  const key = toKey(address);
  const [loaded, setLoaded] = useState<{ key: string; ratio: number }>();
  const [failed, setFailed] = useState<string>();
  if (!address || failed === address) return fallback;
  const ratio = loaded?.key === key ? loaded.ratio : proportions.get(key);
  return (
    <Image
      contentFit="contain"
      // What stands below it shall not move under a finger: it is there before it is seen.
      loading="eager"
      {...props}
      source={source}
      onLoad={(event) => {
        const { width, height } = event.source;
        if (width > 0 && height > 0) {
          proportions.set(key, width / height);
          setLoaded({ key, ratio: width / height });
        }
      }}
      onError={() => setFailed(address)}
      style={[{ width: '100%', aspectRatio: ratio ?? FIRST_GUESS }, style]}
    />
  );
};
