import { keepValidParams } from './keepValidParams';

test.each<[string, unknown, object]>([
  ['a number instead of parameters', 7, {}],
  ['a string instead of a function', { toUri: 'x', title: '知らせ' }, { title: '知らせ' }],
  ['a function', { toUri: () => '', any: () => '' }, {}],
  ['a number instead of a string', { serviceId: 7, reSignIn: true }, { reSignIn: true }],
  ['a wrong type in a nested object', { item: { title: 7, id: 'a' } }, { item: { id: 'a' } }],
  [
    'an object instead of a list',
    { item: { contents: { files: {} } } },
    { item: { contents: {} } },
  ],
  ['the category of a remote', { remocon: { category: 'tv' } }, { remocon: { category: 'tv' } }],
  ['null in a list', { any: [null, { id: 7 }, 'a'] }, { any: [{}, 'a'] }],
  ['an unknown parameter', { any: { deep: [1] } }, { any: { deep: [1] } }],
])('removes only values of a wrong type: %s', (_, given, expected) => {
  expect(keepValidParams(given)).toEqual(expected);
});
