import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface ShareRequest {
  /** The view that the picture shows. */
  ref: View | RefObject<View | null> | null;
  /** The text that is sent with the picture. */
  shareOptions?: { message?: string; title?: string };
  captureOptions?: { width?: number; height?: number };
}

/** Shares a picture. Resolves when the phone's sheet has closed, even if nothing was shared. */
export interface Share {
  shareCaptureRef: (request: ShareRequest) => Promise<void>;
  shareCaptureScreen: (request?: Omit<ShareRequest, 'ref'>) => Promise<void>;
}
