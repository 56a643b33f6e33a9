import { validateEmail } from './validateEmail';

const list = [{ address: 'aki@mail.example' }];

test.each([
  ['natsu+lx.2_a-b@mail.corvane.example', true],
  ['Aki@mail.example', true],
  ['natsu@mail-.example', true],
  ['aki@mail.example', false],
  ['', false],
  [' ', false],
  [' natsu@mail.example', false],
  ['natsu@mail.example\n', false],
  ['na..tsu@mail.example', false],
  ['natsu@mail.e', false],
  ['natsu@mail', false],
  ['natsu@-mail.example', false],
  ['natsu@mail.example2', false],
  ['なつ@mail.example', false],
])('validates %p as %p', (text, expected) => {
  expect(validateEmail(text, list)).toBe(expected);
});
