import { HttpError, sendRequest, type Method } from './rest';
import { getServerTime } from './serverTime';

const phone = new Date('2026-12-22T18:40:00+09:00').getTime();
const HOUR = 3600e3;

const respond = (method: Method, ahead: number, status = 200) => {
  const headers = { date: new Date(Date.now() + ahead).toUTCString() };
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('{}', { status, headers }));
  return sendRequest({ method, url: 'http://localhost', timeout: 1000 });
};
const getLead = () => getServerTime().getTime() - Date.now();

beforeEach(() => jest.useFakeTimers({ now: phone }));
afterEach(() => jest.useRealTimers());

test("follows the servers' clock, and ignores earlier times of cached responses", async () => {
  expect(getLead()).toBe(0);
  await respond('GET', HOUR);
  expect(getLead()).toBe(HOUR);
  await respond('GET', HOUR / 2);
  expect(getLead()).toBe(HOUR);
  // The member has corrected the phone's clock, so both times are equal.
  await respond('POST', 0);
  expect(getLead()).toBe(0);
  await expect(respond('PUT', -HOUR, 403)).rejects.toBeInstanceOf(HttpError);
  expect(getLead()).toBe(-HOUR);
});
