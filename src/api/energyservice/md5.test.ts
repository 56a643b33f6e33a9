import { createHash } from 'node:crypto';

import { md5 } from './md5';

test('returns the MD5 digest of a text of any length', () => {
  expect(md5('')).toBe('d41d8cd98f00b204e9800998ecf8427e');
  expect(md5('abc')).toBe('900150983cd24fb0d6963f7d28e17f72');
  // Around the ends of blocks, where the padding changes.
  for (let length = 50; length < 140; length++) {
    const text = '会x'.repeat(length).slice(0, length);
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  }
});
