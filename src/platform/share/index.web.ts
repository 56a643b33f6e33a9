import { levers } from '../levers.web';
import type { Share, ShareRequest } from './types';

/** The text in each picture that a phone would have shared, and the message that went with it. */
const shared: { words: string; message?: string }[] = [];

const note = (picture: unknown, shareOptions: ShareRequest['shareOptions']) => {
  if (picture instanceof HTMLElement) {
    shared.push({ words: picture.innerText, message: shareOptions?.message });
  }
};

export const share = {
  shareCaptureRef: async ({ ref, shareOptions }) =>
    note(ref && 'current' in ref ? ref.current : ref, shareOptions),
  shareCaptureScreen: async ({ shareOptions } = {}) => note(document.body, shareOptions),
} satisfies Share;

export type ShareLevers = { shared: typeof shared };

levers.share = { shared };
