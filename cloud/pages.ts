import type { FastifyRequest } from 'fastify';

/** A small page of the utility. It reports its address to an app that shows it in a frame. */
export const toPage = (title: string, content: string) => `<!DOCTYPE html>
<html lang="ja">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<script>parent.postMessage({ type: 'lumadex:navigate', url: location.href }, '*');</script>
<style>
  body { margin: 0; padding: 24px 16px; font: 16px/1.6 sans-serif; color: #24313A; background: #fff; }
  h1 { font-size: 20px; margin: 0 0 16px; }
  label { display: block; margin: 0 0 16px; font-size: 13px; color: #66737A; }
  input { display: block; box-sizing: border-box; width: 100%; height: 48px; margin-top: 4px; padding: 0 12px;
    font-size: 16px; border: 1px solid #DDE5E9; border-radius: 10px; }
  button, .button { display: block; width: 100%; height: 48px; border: 0; border-radius: 24px; background: #0B769C;
    color: #fff; font: bold 16px/48px sans-serif; text-align: center; text-decoration: none; }
  .error { color: #B0103A; }
  .note { margin-top: 24px; font-size: 13px; color: #66737A; }
</style>
</head>
<body><h1>${title}</h1>${content}</body>
</html>`;

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** A cookie that remembers who has signed in last, as on real sites. */
export const toVisitorCookie = (login: string) => `visitor=${login}; Path=/; Max-Age=31536000`;

export const readVisitor = ({ headers }: FastifyRequest) =>
  /(?:^|; )visitor=(\w+)/.exec(headers.cookie ?? '')?.[1];
