import { learnServerTime } from '../serverTime';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE' | 'HEAD';
export type Headers = Record<string, string>;
export type Query = Record<string, string | number | boolean | null | undefined>;

export interface RequestOptions {
  headers?: Record<string, string | number | null | undefined>;
  body?: unknown;
  query?: Query;
}

export interface Answer<Body = unknown> {
  status: number;
  headers: Headers;
  data: Body;
}

/** An answer whose status says no. */
export class HttpError extends Error {
  constructor(readonly response: Answer) {
    super(`Request failed with status code ${response.status}`);
  }
}

/** What the address, the headers and the time limit of a request are made of. */
interface Request extends RequestOptions {
  method: Method;
  url: string;
  /** Milliseconds without an answer that count as a lost network. */
  timeout: number;
}

/** Sends one request. Every status but a 2xx rejects with the answer as `response`. */
export const sendRequest = ({
  method,
  url,
  headers = {},
  body,
  query = {},
  timeout,
}: Request): Promise<Answer> =>
  exchange(
    url + toQueryText(query),
    {
      method,
      headers: joinHeaders(
        { 'content-type': body === undefined ? null : 'application/json' },
        headers,
      ),
      body: body === undefined ? undefined : JSON.stringify(body),
      timeout,
    },
    async (answer) => toData(await answer.text()),
  );

/** Names of headers have no case. Of several with one name the last one counts. */
export const joinHeaders = (...all: RequestOptions['headers'][]): Headers =>
  Object.fromEntries(
    all
      .flatMap((headers = {}) => Object.entries(toPresent(headers)))
      .map(([name, value]) => [name.toLowerCase(), value]),
  );

/** What every request has in common: a time limit that covers the whole answer, and its failures. */
export const exchange = async <Data>(
  url: string,
  { timeout, ...request }: RequestInit & Pick<Request, 'timeout'>,
  read: (answer: Response) => Promise<Data>,
): Promise<Answer<Data>> => {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(url, { ...request, signal: abort.signal });
    learnServerTime(answer.headers.get('date'), !['GET', 'HEAD'].includes(request.method ?? 'GET'));
    const { status } = answer;
    const headers = Object.fromEntries(answer.headers.entries());
    if (!answer.ok) throw new HttpError({ status, headers, data: toData(await answer.text()) });
    return { status, headers, data: await read(answer) };
  } catch (error) {
    throw error instanceof HttpError ? error : new Error('Network Error', { cause: error });
  } finally {
    clearTimeout(timer);
  }
};

/** Absent values are left out; they would read "undefined" on the other side. */
const toPresent = (record: Record<string, unknown>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => [key, String(value)]),
  );

const toQueryText = (query: Query) => {
  const text = Object.entries(toPresent(query))
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
  return text && `?${text}`;
};

const toData = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};
