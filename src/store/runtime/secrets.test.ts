import { takeOutSecrets } from './secrets';

const measurements = Array.from({ length: 20_000 }, (_, ts) => ({ ts, d: 21.5, leak: 0 }));
const names = { id: 'link1', name: undefined, tags: [undefined, 'kitchen', { room: 1 }] };

/** Milliseconds. The shortest of several runs, because a busy machine delays some of them. */
const measure = (run: () => unknown) =>
  Math.min(
    ...Array.from({ length: 5 }, () => {
      const start = performance.now();
      run();
      return performance.now() - start;
    }),
  );

test.each([
  ['without secrets', names, ''],
  [
    'with a secret in a small branch',
    { ...names, authKey: 'open sesame' },
    '{"[\\"link\\",\\"authKey\\"]":"open sesame"}',
  ],
])(
  'takes the secrets out of a large record %s in less than 8 times the time of JSON.stringify',
  (_, link, secrets) => {
    const record = { measurements, link };
    const text = JSON.stringify({ measurements, link: names });
    expect(takeOutSecrets(record)).toEqual({ text, secrets });
    const limit = 8 * measure(() => JSON.stringify(record));
    expect(measure(() => takeOutSecrets(record))).toBeLessThan(limit);
  },
);
