import * as phoneCrypto from 'expo-crypto';

/** Bytes that nobody can guess. */
export const randomBytes = (length: number): Uint8Array => {
  // Browsers have what phones get from a library.
  const source = (globalThis.crypto ?? phoneCrypto) as Pick<Crypto, 'getRandomValues'>;
  return source.getRandomValues(new Uint8Array(length));
};
