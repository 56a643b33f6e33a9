import Sheet from 'react-native-share';
import { captureRef, captureScreen } from 'react-native-view-shot';

import type { Share, ShareRequest } from './types';

const PICTURE = { format: 'png', result: 'data-uri' } as const;

const open = async (
  capture: () => Promise<string>,
  shareOptions: ShareRequest['shareOptions'],
): Promise<void> => {
  try {
    // Stores the picture where other apps can't read it.
    await Sheet.open({ url: await capture(), useInternalStorage: true, ...shareOptions });
  } catch {
    // `Sheet.open` also rejects when the member closes the sheet. The member can press again.
  }
};

export const share = {
  shareCaptureRef: ({ ref, shareOptions, captureOptions }) =>
    open(() => captureRef(ref, { ...PICTURE, ...captureOptions }), shareOptions),
  shareCaptureScreen: ({ shareOptions, captureOptions } = {}) =>
    open(() => captureScreen({ ...PICTURE, ...captureOptions }), shareOptions),
} satisfies Share;
