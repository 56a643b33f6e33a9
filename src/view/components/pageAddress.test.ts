import { readPageAddress } from './pageAddress';

const OPENED = 'https://partner.example/sign-in';
const type = 'lumadex:navigate';

test.each([
  ['the page that was opened', 'https://partner.example', 'https://partner.example/next', true],
  ['the place where sign-ins end', 'http://cloud.test', 'http://cloud.test/callback?code=1', true],
  ['a page that speaks for another', 'https://partner.example', 'http://cloud.test/a', false],
  ['a page that nobody opened', 'https://other.example', 'https://other.example/', false],
  ['a page without an origin', 'null', 'data:text/html,hello', false],
  ['a page without an address', 'https://partner.example', 'next', false],
])('%s', (_, origin, url, isHeard) => {
  expect(readPageAddress({ origin, data: { type, url } }, OPENED)).toBe(isHeard ? url : null);
});

test.each([null, 'text', {}, { type }, { type: 'other', url: OPENED }, { type, url: [OPENED] }])(
  'a message that says %j is no address',
  (data) => {
    expect(readPageAddress({ origin: 'https://partner.example', data }, OPENED)).toBeNull();
  },
);
