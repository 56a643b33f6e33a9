// These run code or read the phone. Everything else leads to a page, a person or another app.
const REFUSED = ['javascript:', 'vbscript:', 'data:', 'blob:', 'file:', 'intent:'];

/** Whether an address that came from elsewhere may be opened. */
export const isSafeAddress = (address: string | null | undefined): address is string => {
  // Browsers skip control characters and blanks within a scheme.
  const plain = (address ?? '').replace(/[\u0000-\u0020\u007f-\u00a0]/g, '').toLowerCase();
  return plain !== '' && !REFUSED.some((scheme) => plain.startsWith(scheme));
};
