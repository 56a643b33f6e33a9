import { keepValidParams } from './keepValidParams';

test.each<[string, unknown, object]>([
  ['no record', 7, {}],
  ['a text in the place of a function', { toUri: 'x', title: '知らせ' }, { title: '知らせ' }],
  ['a function', { toUri: () => '', any: () => '' }, {}],
  ['a number in the place of a text', { serviceId: 7, reSignIn: true }, { reSignIn: true }],
  ['a wrong kind further inside', { item: { title: 7, id: 'a' } }, { item: { id: 'a' } }],
  [
    'a record in the place of a list',
    { item: { contents: { files: {} } } },
    { item: { contents: {} } },
  ],
  ['a remote', { remocon: { category: 'tv' } }, { remocon: { category: 'tv' } }],
  ['nothing in a list', { any: [null, { id: 7 }, 'a'] }, { any: [{}, 'a'] }],
  ['what no screen knows', { any: { deep: [1] } }, { any: { deep: [1] } }],
])('%s is read as what it can be', (_, given, expected) => {
  expect(keepValidParams(given)).toEqual(expected);
});
