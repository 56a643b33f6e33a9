import { toLines } from './treeLines';

test('returns the lines of a record without those in closed branches', () => {
  const record = {
    device: {},
    data: {
      co2: { 1: { ts: 1, dd: [612, 613] }, 2: null },
      wide: { a: 1, b: 2, c: 3, d: 4, e: undefined },
    },
  };
  const read = (...closed: string[]) =>
    toLines(record, new Set(closed)).map(
      ({ depth, name, text = '' }) => `${' '.repeat(depth)}${name} ${text}`,
    );
  expect(read('/data/wide')).toEqual([
    'device {}',
    'data ',
    ' co2 ',
    '  1 {"ts":1,"dd":[612,613]}',
    '  2 null',
    ' wide ',
  ]);
  expect(read('/data/co2').slice(-2)).toEqual(['  d 4', '  e undefined']);
  expect(read('/data')).toHaveLength(2);
});
