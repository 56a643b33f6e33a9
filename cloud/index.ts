import cors from '@fastify/cors';
import createServer from 'fastify';

import { createClock } from './clock';
import { Refusal, type CloudContext } from './context';
import { devices } from './resources/devices';
import { externals } from './resources/externals';
import { home } from './resources/home';
import { identity } from './resources/identity';
import { memberSite } from './resources/memberSite';
import { page } from './resources/page';
import { sites } from './resources/sites';
import { storage } from './resources/storage';
import { users } from './resources/users';
import { utility } from './resources/utility';
import { weather } from './resources/weather';
import { demoMembers } from './seeds/accounts';
import { createStore } from './seeds';
import { createSteering } from './steering';
import type { CloudStore } from './store';
import { createTokens } from './tokens';

export type { AnswerRule, LoggedRequest } from './steering';

interface Options {
  /** By default any free one. */
  port?: number;
  /** The folder of an exported build to hand out. */
  page?: string;
}

/**
 * Everything the app talks to, in one server: identity service, the platform's and the utility's
 * interfaces, object storage, member site, weather. It keeps its records in memory.
 */
export const startCloud = async ({ port = 0, page: folder }: Options = {}) => {
  const clock = createClock();
  const steering = createSteering();
  let store: CloudStore = createStore(clock);
  let origin = '';

  const app = createServer({ forceCloseConnections: true, bodyLimit: 20 * 1024 * 1024 });
  const context: CloudContext = {
    app,
    clock,
    tokens: createTokens(clock, () => store.revokedTokens),
    getStore: () => store,
    getOrigin: () => origin,
  };

  await app.register(cors, {
    origin: true,
    methods: ['GET', 'HEAD', 'POST', 'PUT', 'PATCH', 'DELETE'],
    exposedHeaders: ['last-modified'],
    maxAge: 600,
  });

  // Bodies of any kind; those for the object storage stay as they came.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (request, body, done) => {
    const type = request.headers['content-type'] ?? '';
    if (request.url.includes('/storage/')) return done(null, body);
    const text = body.toString();
    if (type.includes('urlencoded')) {
      return done(null, Object.fromEntries(new URLSearchParams(text)));
    }
    if (!type.includes('json')) return done(null, text);
    try {
      done(null, text ? JSON.parse(text) : {});
    } catch (error) {
      done(error as Error);
    }
  });

  app.addHook('preHandler', async (request, reply) => {
    if (await steering.handle(request, reply)) return reply;
  });
  app.setErrorHandler((error, _, reply) => {
    const refusal = error instanceof Refusal ? error : new Refusal(500, 'InternalError');
    if (refusal.status === 500) console.error(error);
    return reply.code(refusal.status).send({ code: refusal.code });
  });

  for (const resource of [
    identity,
    storage,
    users,
    sites,
    devices,
    externals,
    home,
    utility,
    weather,
    memberSite,
  ]) {
    resource(context);
  }
  page(context, folder);

  origin = await app.listen({ port, host: '127.0.0.1' });

  const reset = () => {
    clock.set(null);
    steering.reset();
    store = createStore(clock);
  };

  return {
    url: origin,
    stop: () => app.close(),
    /** Back to the seeds, the real time and the cloud's own answers. */
    reset,
    /** Sets the time; the seeds are made anew for it. */
    setClock: (time: Date | number | null) => {
      clock.set(time);
      store = createStore(clock);
    },
    answer: steering.answer,
    requests: steering.requests,
    clearRequests: steering.clearRequests,
    get store() {
      return store;
    },
    members: demoMembers,
  };
};

export type Cloud = Awaited<ReturnType<typeof startCloud>>;
