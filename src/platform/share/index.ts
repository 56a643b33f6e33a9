import Sheet from 'react-native-share';
import { captureRef, captureScreen } from 'react-native-view-shot';

import type { Share, ShareRequest } from './types';

const PICTURE = { format: 'png', result: 'data-uri' } as const;

const open = async (
  capture: () => Promise<string>,
  shareOptions: ShareRequest['shareOptions'],
): Promise<void> => {
  try {
    // The picture needs no place that other apps can read.
    await Sheet.open({ url: await capture(), useInternalStorage: true, ...shareOptions });
  } catch {
    // Closing the sheet counts as a failure too. The member can press again.
  }
};

export const share = {
  shareCaptureRef: ({ ref, shareOptions, captureOptions }) =>
    open(() => captureRef(ref, { ...PICTURE, ...captureOptions }), shareOptions),
  shareCaptureScreen: ({ shareOptions, captureOptions } = {}) =>
    open(() => captureScreen({ ...PICTURE, ...captureOptions }), shareOptions),
} satisfies Share;
