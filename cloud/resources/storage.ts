import type { FastifyRequest } from 'fastify';

import { paramsOf, queryOf, Refusal, type CloudContext } from '../context';

/** Bodies of requests wait here for the servers; nobody else reads them. */
const HIDDEN = 'public/tmp/';

/** The object storage: whoever writes signs, public objects lie open. */
export const storage = ({ app, clock, tokens, getStore }: CloudContext) => {
  const keyOf = (request: FastifyRequest) => paramsOf(request)['*'] ?? '';

  const toTime = (stamp: string) =>
    Date.parse(stamp.replace(/^(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/, '$1-$2-$3T$4:$5:$6Z'));

  const isSigned = (request: FastifyRequest) => {
    const { authorization = '', 'x-amz-security-token': token } = request.headers;
    return authorization.startsWith('AWS4-HMAC-SHA256') && !!tokens.read(String(token), 'id');
  };

  /** A signed address opens its object for a while. */
  const checkAddress = (request: FastifyRequest) => {
    const { 'X-Amz-Date': date, 'X-Amz-Expires': expires } = queryOf(request);
    if (date && clock.now() > toTime(date) + Number(expires) * 1000)
      throw new Refusal(403, 'Expired');
  };

  const read = (request: FastifyRequest) => {
    checkAddress(request);
    const key = keyOf(request);
    if (key.includes(HIDDEN) && !isSigned(request)) throw new Refusal(403, 'AccessDenied');
    const object = getStore().objects[key];
    if (!object) throw new Refusal(404, 'NoSuchKey');
    return object;
  };

  app.route({
    method: ['GET', 'HEAD'],
    url: '/:mode/storage/*',
    handler: async (request, reply) => {
      const object = read(request);
      return reply
        .type(object.contentType)
        .header('last-modified', new Date(object.modifiedAt).toUTCString())
        .send(object.body);
    },
  });

  app.put('/:mode/storage/*', async (request, reply) => {
    if (!isSigned(request)) throw new Refusal(403, 'AccessDenied');
    const { body } = request;
    getStore().objects[keyOf(request)] = {
      body: Buffer.isBuffer(body) ? body : Buffer.from(JSON.stringify(body)),
      contentType: String(request.headers['content-type']),
      modifiedAt: clock.now(),
    };
    return reply.code(200).send('');
  });
};
