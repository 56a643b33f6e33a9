import type { FastifyReply, FastifyRequest } from 'fastify';

/** What a test wants a path to answer instead of the cloud's own answer. */
export interface AnswerRule {
  method?: string;
  /** One of the cloud's interfaces, such as orvel, external, storage or identity. */
  api?: string;
  /** The resource's path, without the environment and the API in front of it. */
  path: string | RegExp;
  /**
   * Below 400 and alone, it goes out with the cloud's own answer: the request is carried out, as by
   * a server that says 295.
   */
  status?: number;
  code?: unknown;
  body?: unknown;
  /** An answer that is no JSON. */
  text?: string;
  /** Milliseconds before the answer; without anything else the cloud's own one. */
  delay?: number;
  /** Gives no answer at all. */
  silent?: boolean;
  /**
   * The request is carried out before anything else, and this is what the app hears of it: with
   * nothing but a delay the cloud's own answer, late.
   */
  runsHandler?: boolean;
  /** How often; absent: until the next reset. */
  times?: number;
}

export interface LoggedRequest {
  method: string;
  /** Which of the cloud's interfaces was asked, such as orvel, external or storage. */
  api: string;
  mode: string;
  path: string;
  /** The whole address as it came, path and query. */
  url: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
}

export type RequestFilter = Partial<Pick<AnswerRule, 'method' | 'api' | 'path'>>;

const matches = (
  { method, api, path }: RequestFilter,
  request: Pick<LoggedRequest, 'method' | 'api' | 'path'>,
) =>
  (!method || method === request.method) &&
  (!api || api === request.api) &&
  (!path || (typeof path === 'string' ? path === request.path : path.test(request.path)));

const splitUrl = (url: string) => {
  const [place = ''] = url.split('?');
  const [, mode = '', api = '', rest = ''] =
    /^(?:\/(dev|test|production))?\/([^/]*)(\/.*)?$/.exec(place) ?? [];
  return { mode, api, path: decodeURIComponent(rest || '/') };
};

const pass = (delay: number) => new Promise((resolve) => setTimeout(resolve, delay));

export const createSteering = () => {
  let rules: AnswerRule[] = [];
  let log: LoggedRequest[] = [];
  /** For requests that are carried out before. */
  const later = new WeakMap<FastifyRequest, AnswerRule>();
  let resets = 0;
  return {
    answer: (rule: AnswerRule) => void rules.unshift({ ...rule }),
    requests: (filter: RequestFilter = {}) => log.filter((request) => matches(filter, request)),
    clearRequests: () => {
      log = [];
    },
    /** Every path gives the cloud's own answer again. */
    recover: () => {
      rules = [];
    },
    reset: () => {
      resets += 1;
      rules = [];
      log = [];
    },
    /** Notes the request and gives the steered answer. True: the cloud's own one isn't wanted. */
    handle: async (request: FastifyRequest, reply: FastifyReply): Promise<boolean> => {
      const { method, url } = request;
      const place = splitUrl(url);
      log.push({
        method,
        ...place,
        url,
        query: request.query as Record<string, string>,
        headers: request.headers,
        body: Buffer.isBuffer(request.body) ? `${request.body.length} bytes` : request.body,
      });
      const rule = rules.find((candidate) => matches(candidate, { method, ...place }));
      if (!rule) return false;
      if (rule.times !== undefined && --rule.times <= 0) {
        rules = rules.filter((candidate) => candidate !== rule);
      }
      if (rule.runsHandler) {
        later.set(request, rule);
        return false;
      }
      if (rule.silent) {
        reply.hijack();
        return true;
      }
      const before = resets;
      if (rule.delay) await pass(rule.delay);
      // What an earlier test has left on its way changes nothing in the next one.
      if (resets !== before) {
        await reply.code(410).send();
        return true;
      }
      const { status = 200, code, body, text } = rule;
      const isOwn = body === undefined && text === undefined && code === undefined;
      if (isOwn && status < 400) {
        reply.code(status);
        return false;
      }
      reply.code(status);
      if (text !== undefined) await reply.type('text/html').send(text);
      else await reply.send(body ?? { code: code ?? status });
      return true;
    },
    /** Puts the steered answer in the place of the one to a request that has been carried out. */
    replace: async (request: FastifyRequest, reply: FastifyReply, payload: unknown) => {
      const { silent, delay, status, code = status } = later.get(request) ?? {};
      if (silent) return new Promise<never>(() => {});
      if (delay) await pass(delay);
      if (!status) return payload;
      reply.code(status);
      return JSON.stringify({ code });
    },
  };
};
