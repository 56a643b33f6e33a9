import { logIfBug } from './logIfBug';
import { HttpError } from './rest';

const log = jest.spyOn(console, 'error').mockReturnValue();
afterEach(() => log.mockClear());

test.each([
  new Error('Network Error', { cause: new TypeError('Failed to fetch') }),
  new HttpError({ status: 500, headers: {}, data: { nickname: 'はな' } }),
  // Its message contains a part of the text.
  new SyntaxError('Unexpected token p in "password"'),
  undefined,
])('logs no expected error: %s', (error) => {
  logIfBug(error);
  expect(log).not.toHaveBeenCalled();
});

test('logs an error that each request of a poll repeats once, and again after a pause', () => {
  jest.useFakeTimers();
  const polls = Array<number>(20).fill(1000);
  for (const pause of [...polls, 10_000, 1000]) {
    logIfBug(new TypeError('undefined is not a function'));
    jest.advanceTimersByTime(pause);
  }
  expect(log).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
