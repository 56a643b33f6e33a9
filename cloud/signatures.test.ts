/** @jest-environment node */
import { checkSignature } from './signatures';

/** Examples from the services' documentation, with their correct signatures. */
const storage = {
  service: 's3',
  region: 'us-east-1',
  now: Date.UTC(2013, 4, 24),
  toSecret: () => 'wJalrXUtnFEMI/K7MDENG/bPxRfiCYEXAMPLEKEY',
  host: 'examplebucket.s3.amazonaws.com',
  keyId: 'AKIAIOSFODNN7EXAMPLE',
};
const service = {
  service: 'service',
  region: 'us-east-1',
  now: Date.UTC(2015, 7, 30, 12, 36),
  toSecret: () => 'wJalrXUtnFEMI/K7MDENG+bPxRfiCYEXAMPLEKEY',
  host: 'example.amazonaws.com',
  keyId: 'AKIDEXAMPLE',
};

const toHeaders = (place: typeof storage, signature: string, more: Record<string, string> = {}) => {
  const stamp = new Date(place.now).toISOString().replace(/[-:]|[.]\d+/g, '');
  const credential = [place.keyId, stamp.slice(0, 8), place.region, place.service, 'aws4_request'];
  const headers = { host: place.host, 'x-amz-date': stamp, ...more };
  const fields = [
    `Credential=${credential.join('/')}`,
    `SignedHeaders=${Object.keys(headers).sort().join(';')}`,
    `Signature=${signature}`,
  ];
  return { ...headers, authorization: `AWS4-HMAC-SHA256 ${fields.join(', ')}` };
};

const upload = {
  method: 'PUT',
  url: '/test$file.text',
  body: Buffer.from('Welcome to Amazon S3.'),
  headers: toHeaders(storage, '98ad721746da40c64f1a55b78f14c238d841ea1380cd77a1b5971af0ece108bd', {
    date: 'Fri, 24 May 2013 00:00:00 GMT',
    'x-amz-storage-class': 'REDUCED_REDUNDANCY',
    'x-amz-content-sha256': '44ce7dd67c959e0d3524ffac1771dfbba87d2b6b4b4e99e42034a8b803f8b072',
  }),
};
const address = {
  method: 'GET',
  url: '/test.txt?X-Amz-Algorithm=AWS4-HMAC-SHA256&X-Amz-Credential=AKIAIOSFODNN7EXAMPLE%2F20130524%2Fus-east-1%2Fs3%2Faws4_request&X-Amz-Date=20130524T000000Z&X-Amz-Expires=86400&X-Amz-SignedHeaders=host&X-Amz-Signature=aeeed9bbccd4d02ee5c0109b86d86835f995330da4c265957d157751f604d404',
  headers: { host: storage.host },
};
const toCall = (url: string, signature: string) => ({
  method: 'GET',
  url,
  headers: toHeaders(service, signature),
});
const query = toCall(
  '/?Param2=value2&Param1=value1',
  'b97d918cfa904a5beff61c982a1b6f458b799221646efd99d3219ec94cdf2500',
);
const path = toCall('/ሴ', '8318018e0b0f223aa2bbf98705b62bb787dc9c0e678f255a891fd03141be5d85');

test.each([
  ['an upload', upload, storage],
  ['a presigned address', address, storage],
  ['a query', query, service],
  ['a path', path, service],
])('accepts the published example: %s', (_, request, place) => {
  expect(checkSignature(request, place).keyId).toBe(place.keyId);
});

const MINUTE = 60_000;
const at = (place: typeof storage, minutes: number) => ({
  ...place,
  now: place.now + minutes * MINUTE,
});

test('accepts a signature for some minutes, and a presigned address as long as it states', () => {
  for (const sign of [-1, 1]) {
    checkSignature(upload, at(storage, sign * 15));
    expect(() => checkSignature(upload, at(storage, sign * 16))).toThrow('403');
    checkSignature(query, at(service, sign * 5));
    expect(() => checkSignature(query, at(service, sign * 6))).toThrow('403');
  }
  checkSignature(address, at(storage, 24 * 60));
  expect(() => checkSignature(address, at(storage, 24 * 60 + 1))).toThrow('403');
});

test.each([
  ['another body', { ...upload, body: Buffer.from('Welcome') }],
  ['another header', { ...upload, headers: { ...upload.headers, date: '' } }],
  ['one more header', { ...upload, headers: { ...upload.headers, 'x-amz-acl': 'public-read' } }],
  ['another object', { ...address, url: address.url.replace('test', 'text') }],
  ['a longer life', { ...address, url: address.url.replace('86400', '86401') }],
  ['no signature', { ...address, url: '/test.txt' }],
])('rejects the signature of another request: %s', (_, request) => {
  expect(() => checkSignature(request, storage)).toThrow('403');
});
