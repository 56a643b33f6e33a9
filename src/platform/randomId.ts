import * as phoneCrypto from 'expo-crypto';

/** A random identifier in the common form. Works on insecure pages too, unlike the browser's own. */
export const randomId = (): string => {
  // Browsers have what phones get from a library.
  const source = (globalThis.crypto ?? phoneCrypto) as Pick<Crypto, 'getRandomValues'>;
  const bytes = source.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const text = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return text.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
};
