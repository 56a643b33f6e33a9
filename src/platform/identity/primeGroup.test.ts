import { getDiffieHellman } from 'node:crypto';

import { PRIME, toPower } from './primeGroup';

test('uses the published prime', () => {
  expect(PRIME.toString(16)).toBe(getDiffieHellman('modp15').getPrime('hex'));
});

test.each([
  ['the largest number', PRIME - 1n, 3n, PRIME - 1n],
  ['one more than the prime', PRIME + 1n, 5n, 1n],
  ['a product just below the next multiple', PRIME - 2n, 2n, 4n],
  ['a power as large as the prime', 2n, 3072n, (1n << 3072n) - PRIME],
  // Fermat's little theorem.
  ['the longest exponent', 3n, PRIME - 1n, 1n],
])('calculates powers in the group: %s', async (_, base, exponent, power) => {
  expect(await toPower(base, exponent)).toBe(power);
});
