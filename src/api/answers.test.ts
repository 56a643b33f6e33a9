import { parseJsonToArray, parseJsonToObject } from './answers';

test.each([undefined, null, '', '{', 'null', '"text"'])('nothing usable in %j', (text) => {
  expect(parseJsonToArray(text)).toEqual([]);
  expect(parseJsonToObject(text)).toEqual({});
});
