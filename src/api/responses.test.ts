import { parseJsonToArray, parseJsonToObject } from './responses';

test.each([undefined, null, '', '{', 'null', '"text"'])(
  'returns an empty list and record for %j',
  (text) => {
    expect(parseJsonToArray(text)).toEqual([]);
    expect(parseJsonToObject(text)).toEqual({});
  },
);
