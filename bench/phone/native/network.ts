import { request } from 'node:http';

export interface Answer {
  status: number;
  headers: [string, string][];
  body: Buffer;
}

export interface Question {
  method?: string;
  headers?: [string, string][];
  body?: Uint8Array | null;
}

let open = 0;
export const isWaiting = () => open > 0;

/** Replaces `fetch`, which needs a just-in-time compiler. */
export const ask = (url: string, { method, headers = [], body }: Question = {}) => {
  open += 1;
  return new Promise<Answer>((resolve, reject) => {
    const sent = request(url, { method, headers: Object.fromEntries(headers) }, (answer) => {
      const parts: Buffer[] = [];
      answer.on('data', (part: Buffer) => parts.push(part));
      answer.on('end', () =>
        resolve({
          status: answer.statusCode!,
          headers: Object.entries(answer.headers).map(([name, value]) => [name, String(value)]),
          body: Buffer.concat(parts),
        }),
      );
    });
    sent.on('error', reject);
    sent.end(body);
  }).finally(() => (open -= 1));
};
