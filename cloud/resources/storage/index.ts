import type { FastifyRequest } from 'fastify';

import type { Clock } from '../../clock';
import { paramsOf, queryOf, Refusal, type CloudContext } from '../../context';
import { createPictures, type StoredObject } from './pictures';
import { terms } from './terms';

/** Objects of a bucket that everybody can read, except for those of `HIDDEN`. */
const OPEN = /^[^/]+\/public\//;
/** Request bodies, which are stored here for the servers. */
const HIDDEN = /^[^/]+\/public\/tmp\//;

/** By bucket and key. */
export const seeds = (clock: Clock): { objects: Record<string, StoredObject> } => ({
  objects: {
    ...createPictures(clock),
    'images/public/terms/corvane_lumadex/corvane_lumadex.txt': {
      body: Buffer.from(terms),
      contentType: 'text/plain; charset=utf-8',
      modifiedAt: clock.now() - 864e5,
    },
  },
});

/** The object storage. Writing requires a signature, reading public objects doesn't. */
export const routes = ({ app, clock, credentials, getStore }: CloudContext) => {
  const keyOf = (request: FastifyRequest) => paramsOf(request)['*'] ?? '';

  /** Throws for an invalid signature, even if none is required. */
  const isSigned = (request: FastifyRequest) => {
    if (!request.headers.authorization && !queryOf(request)['X-Amz-Algorithm']) return false;
    const signer = credentials.readSigner(request, 's3');
    if (!getStore().accounts[signer]) throw new Refusal(403, 'AccessDenied');
    return true;
  };

  app.route({
    method: ['GET', 'HEAD'],
    url: '/:mode/storage/*',
    handler: async (request, reply) => {
      const key = keyOf(request);
      const isOpen = OPEN.test(key) && !HIDDEN.test(key);
      if (!isSigned(request) && !isOpen) throw new Refusal(403, 'AccessDenied');
      const object = getStore().objects[key];
      if (!object) throw new Refusal(404, 'NoSuchKey');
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
      body: Buffer.isBuffer(body) ? body : Buffer.alloc(0),
      contentType: request.headers['content-type'] ?? 'application/octet-stream',
      modifiedAt: clock.now(),
    };
    return reply.send('');
  });
};
