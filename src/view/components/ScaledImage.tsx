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

/** The aspect ratio until a picture has loaded. Most pictures are close to it. */
const FIRST_GUESS = 16 / 9;

const toAddress = (source: Props['source']) =>
  String(typeof source === 'object' ? (source.uri ?? '') : source);

/** Removes the signature from an address, because it changes while the picture stays the same. */
const toKey = (address: string) =>
  /[?&]X-Amz-Date=/.test(address) ? address.split('?')[0]! : address;

/** A picture with a given width, and the height that its aspect ratio needs. */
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
      // Loads before the picture is visible, so that the content below doesn't move under a finger.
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
