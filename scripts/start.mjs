// Starts the app in the browser, with a local cloud.
import { spawn } from 'node:child_process';

import { offline, preparePackages, root } from './prepare.mjs';

preparePackages();

const CLOUD_PORT = process.env.LUMADEX_CLOUD_PORT ?? '4100';
const PAGE_PORT = process.env.LUMADEX_PORT ?? '8081';

/** Starts a process without a shell, so that `kill` reaches it. */
const start = (args, env) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env });

const children = [
  start(['--import', 'tsx', 'cloud/serve.ts'], {
    ...process.env,
    TZ: 'Asia/Tokyo',
    PORT: CLOUD_PORT,
    LUMADEX_PAGE: `http://localhost:${PAGE_PORT}`,
  }),
  start(['node_modules/expo/bin/cli', 'start', '--web', '--port', PAGE_PORT], {
    ...offline,
    LUMADEX_CLOUD: `http://localhost:${CLOUD_PORT}`,
    BROWSER: 'none',
  }),
];

const stop = (code) => {
  for (const child of children) child.kill();
  process.exit(code);
};
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));
