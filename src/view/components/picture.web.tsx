import type { ImageProps } from 'expo-image';
import type { CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders images in browsers. `expo-image` measures the page for each image that it renders, which
 * delays screens with many images.
 */
export const Picture = ({
  source,
  contentFit = 'cover',
  tintColor,
  loading = 'lazy',
  accessibilityLabel,
  onLoad,
  onError,
  style,
  testID,
}: ImageProps) => {
  const uri = toUri(source);
  return (
    <View style={[styles.box, style]} testID={testID}>
      {uri && tintColor ? (
        <div
          role="img"
          aria-label={accessibilityLabel}
          style={{
            ...fill,
            backgroundColor: tintColor,
            mask: `url("${uri}") center / ${contentFit} no-repeat`,
          }}
        />
      ) : uri ? (
        <img
          // A new address gets a new element, which doesn't show the former image while it loads.
          key={uri}
          src={uri}
          alt={accessibilityLabel}
          loading={loading}
          draggable={false}
          style={{ ...fill, objectFit: contentFit }}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            onLoad?.({ cacheType: 'none', source: { url: uri, width, height, mediaType: null } })
          }
          onError={() => onError?.({ error: `${uri} can't be shown` })}
        />
      ) : null}
    </View>
  );
};

const toUri = (source: ImageProps['source']) =>
  typeof source === 'object' && source && 'uri' in source
    ? source.uri
    : typeof source === 'string'
      ? source
      : undefined;

const fill: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
