import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface ShareRequest {
  /** What the picture shows. */
  ref: View | RefObject<View | null> | null;
  /** What goes along with the picture. */
  shareOptions?: { message?: string; title?: string };
  captureOptions?: { width?: number; height?: number };
}

/** Both end when the phone's sheet has closed, also when there was nothing to share. */
export interface Share {
  shareCaptureRef: (request: ShareRequest) => Promise<void>;
  shareCaptureScreen: (request?: Omit<ShareRequest, 'ref'>) => Promise<void>;
}
