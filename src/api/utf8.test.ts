import { Utf8ArrayToStr } from './utf8';

test.each([
  ['three bytes', [0xe3, 0x81, 0x82], 'あ'],
  ['four bytes', [0xf0, 0xa0, 0xae, 0xb7, 0x41], '𠮷A'],
  ['an end inside a character', [0xc3], 'À'],
  ['stray bytes', [0x82, 0xff, 0x41], 'A'],
])('decodes %s', (_, bytes, text) => {
  expect(Utf8ArrayToStr(bytes)).toBe(text);
  expect(Utf8ArrayToStr(new Uint8Array(bytes))).toBe(text);
});

test('decodes all characters of the terms', () => {
  const text = '第1条 𠮷田と髙橋 😀\r\n\r\nこの規約は…';
  expect(Utf8ArrayToStr(new TextEncoder().encode(text))).toBe(text);
});
