import { isSafeAddress } from '@/platform/linking/guard';

import type { WebFrameProps } from './WebFrame.types';

/**
 * Decides which pages a web view may load. Android doesn't ask (`mayStart`) before the first load,
 * nor after a form was sent. Such a load is checked when it has begun (`mayGoOn`).
 */
export const createPageLoadGuard = () => {
  let last = { url: '', mayLoad: false };

  const decide = (url: string, onAddress: WebFrameProps['onAddress']) => {
    last = { url, mayLoad: isSafeAddress(url) && onAddress?.(url) !== false };
    return last.mayLoad;
  };
  return {
    mayStart: decide,
    mayGoOn: (url: string, onAddress: WebFrameProps['onAddress']) =>
      url === last.url ? last.mayLoad : decide(url, onAddress),
  };
};
