import { settings } from '@/config/settings';

import { system } from '../system';

// These run code or read the phone. Everything else leads to a page, a person or another app.
const REFUSED = ['javascript:', 'vbscript:', 'data:', 'blob:', 'file:', 'intent:'];

/** Whether an address that came from elsewhere may be opened. */
export const isSafeAddress = (address: string | null | undefined): address is string => {
  // Browsers skip control characters and blanks within a scheme.
  const text = typeof address === 'string' ? address : '';
  const plain = text.replace(/[\u0000-\u0020\u007f-\u00a0]/g, '').toLowerCase();
  return plain !== '' && !REFUSED.some((scheme) => plain.startsWith(scheme));
};

/** Whose page it is; nothing for what has no origin of its own. */
export const toOrigin = (address: unknown): string | null => {
  try {
    const { origin } = new URL(String(address));
    // What has none says "null", and would match all others of its kind.
    return origin === 'null' ? null : origin;
  } catch {
    return null;
  }
};

/** Whether a page is the utility's own. */
export const isOwnPage = (address: string) =>
  settings.ownSites.some((site) => site === toOrigin(address));

/** Whether a web page in the app would stay white: on Android it draws no PDF. */
export const isUnsupportedInWebView = (address: string) =>
  system.os === 'android' && /^https?:[^?#]*\.pdf($|[?#])/i.test(address);
