import { parseJsonToArray, parseJsonToObject } from './responses';

test.each([undefined, null, '', '{', 'null', '"text"'])('nothing usable in %j', (text) => {
  expect(parseJsonToArray(text)).toEqual([]);
  expect(parseJsonToObject(text)).toEqual({});
});
