import type { StyleProp, ViewStyle } from 'react-native';

export interface WebSource {
  uri: string;
  headers?: Record<string, string>;
}

export interface WebFrameProps {
  source: WebSource;
  cacheEnabled?: boolean;
  /** Keeps nothing of the visit. */
  incognito?: boolean;
  /** Told of every address before its page loads. False keeps it from loading, where that's possible. */
  onAddress?: (address: string) => boolean | void;
  /** The page can't be had. Without it an empty one stands in its place. */
  onFailure?: () => void;
  style?: StyleProp<ViewStyle>;
  title?: string;
}
