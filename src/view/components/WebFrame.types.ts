import type { StyleProp, ViewStyle } from 'react-native';

export interface WebSource {
  uri: string;
  headers?: Record<string, string>;
}

export interface WebFrameProps {
  source: WebSource;
  cacheEnabled?: boolean;
  /** Stores no data of the visit. */
  incognito?: boolean;
  /** Called with each address before its page loads. Returning false prevents that if possible. */
  onAddress?: (address: string) => boolean | void;
  /** Called when the page can't be loaded. */
  onFailure: () => void;
  /** Called if the first page has an HTTP error. Without it, the server's error page is shown. */
  onRefusal?: () => void;
  /** Called when the system has ended the page and the app is active: the page needs a new view. */
  onEnd: () => void;
  style?: StyleProp<ViewStyle>;
  title?: string;
}
