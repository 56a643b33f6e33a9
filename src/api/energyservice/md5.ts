/** Returns the MD5 digest of a text in hexadecimal. It doesn't protect secrets. */
export const md5 = (text: string): string => {
  const words = toWords(new TextEncoder().encode(text));
  let state: State = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
  for (let start = 0; start < words.length; start += BLOCK) {
    state = mix(state, words.subarray(start, start + BLOCK));
  }
  return state.map(toHex).join('');
};

type State = [number, number, number, number];

/** Words in a block of 64 bytes. */
const BLOCK = 16;

const SINES = Int32Array.from({ length: 64 }, (_, index) =>
  Math.floor(Math.abs(Math.sin(index + 1)) * 2 ** 32),
);
const SHIFTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];

type Round = (b: number, c: number, d: number, step: number) => [value: number, place: number];

const ROUNDS: Round[] = [
  (b, c, d, step) => [(b & c) | (~b & d), step],
  (b, c, d, step) => [(d & b) | (~d & c), 5 * step + 1],
  (b, c, d, step) => [b ^ c ^ d, 3 * step + 5],
  (b, c, d, step) => [c ^ (b | ~d), 7 * step],
];

const mix = (state: State, block: Int32Array): State => {
  let [a, b, c, d] = state;
  for (let step = 0; step < 64; step++) {
    const round = step >> 4;
    const [value, place] = ROUNDS[round]!(b, c, d, step);
    const sum = (a + value + SINES[step]! + block[place % BLOCK]!) | 0;
    const shift = SHIFTS[round]![step % 4]!;
    [a, d, c, b] = [d, c, b, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0];
  }
  return [state[0] + a, state[1] + b, state[2] + c, state[3] + d];
};

/** Returns whole blocks, which contain the text, a mark of its end, and its length in bits. */
const toWords = (bytes: Uint8Array): Int32Array => {
  const padded = new Uint8Array(((bytes.length + 8) >> 6) * 64 + 64);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const view = new DataView(padded.buffer);
  view.setUint32(padded.length - 8, bytes.length * 8, true);
  return Int32Array.from({ length: padded.length / 4 }, (_, index) =>
    view.getInt32(index * 4, true),
  );
};

const toHex = (word: number): string => {
  const view = new DataView(new ArrayBuffer(4));
  view.setInt32(0, word, true);
  return [0, 1, 2, 3].map((at) => view.getUint8(at).toString(16).padStart(2, '0')).join('');
};
