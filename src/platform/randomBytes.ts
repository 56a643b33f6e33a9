import * as phoneCrypto from 'expo-crypto';

/** Returns cryptographically secure random bytes. */
export const randomBytes = (length: number): Uint8Array => {
  // Phones have no `crypto` of their own.
  const source = (globalThis.crypto ?? phoneCrypto) as Pick<Crypto, 'getRandomValues'>;
  return source.getRandomValues(new Uint8Array(length));
};
