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
  /** The page can't be had. */
  onFailure: () => void;
  /** The server refuses the first page. Without it the page that says so stands. */
  onRefusal?: () => void;
  /** The system has ended what draws the page, and the member is back: another view is needed. */
  onEnd: () => void;
  style?: StyleProp<ViewStyle>;
  title?: string;
}
