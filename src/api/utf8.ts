/** Decodes UTF-8 bytes. Damaged bytes at the end don't affect the characters before them. */
export const Utf8ArrayToStr = (bytes: ArrayLike<number>): string => {
  let text = '';
  for (let index = 0; index < bytes.length;) {
    const lead = bytes[index++]!;
    const next = () => (bytes[index++] ?? 0) & 0x3f;
    if (lead < 0x80) text += String.fromCharCode(lead);
    else if (lead >= 0xf8) continue;
    else if (lead >= 0xf0) {
      text += String.fromCodePoint(
        Math.min(((lead & 0x07) << 18) | (next() << 12) | (next() << 6) | next(), 0x10ffff),
      );
    } else if (lead >= 0xe0)
      text += String.fromCharCode(((lead & 0x0f) << 12) | (next() << 6) | next());
    else if (lead >= 0xc0) text += String.fromCharCode(((lead & 0x1f) << 6) | next());
  }
  return text;
};
