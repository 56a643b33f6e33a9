import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';

import type { CloudContext } from '../context';
import { Refusal } from '../context';
import { toSettings } from '../settings';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
};

/** Hands out an exported build of the app, with the addresses of this very cloud. */
export const page = ({ app, getOrigin }: CloudContext, folder: string | undefined) => {
  app.get('/settings.js', async (_, reply) =>
    reply
      .type(TYPES['.js']!)
      .header('cache-control', 'no-cache')
      .send(`globalThis.lumadexSettings = ${JSON.stringify(toSettings(getOrigin()))};`),
  );

  app.setNotFoundHandler(async (request, reply) => {
    const isPage = request.method === 'GET' && folder;
    if (!isPage) throw new Refusal(404);
    const place = normalize(decodeURIComponent(request.url.split('?')[0] ?? '')).replace(
      /^[/.]+/,
      '',
    );
    const name = extname(place) ? place : 'index.html';
    const file = await readFile(join(folder, name)).catch(() => null);
    if (!file) throw new Refusal(404);
    return reply
      .code(200)
      .type(TYPES[extname(name)] ?? 'application/octet-stream')
      .header('cache-control', name === 'index.html' ? 'no-cache' : 'max-age=3600')
      .send(file);
  });
};
