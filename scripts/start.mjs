// Starts the app in the browser, with a local cloud.
import { spawn } from 'node:child_process';

import { offline, preparePackages, root } from './prepare.mjs';
import { reservePort } from './reservePort.mjs';

preparePackages();

const cloudPort = await reservePort(Number(process.env.LUMADEX_CLOUD_PORT ?? 4100));
const pagePort = await reservePort(Number(process.env.LUMADEX_PORT ?? 8081));

/** Starts a process without a shell, so that `kill` reaches it. */
const start = (args, env) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env });

const children = [
  start(['--import', 'tsx', 'cloud/serve.ts'], {
    ...process.env,
    TZ: 'Asia/Tokyo',
    PORT: cloudPort,
    LUMADEX_PAGE: `http://localhost:${pagePort}`,
  }),
  start(['node_modules/expo/bin/cli', 'start', '--web', '--port', String(pagePort)], {
    ...offline,
    LUMADEX_CLOUD: `http://localhost:${cloudPort}`,
    // A shell in which a release was built still names its settings, and with them real servers.
    LUMADEX_SETTINGS: undefined,
    // Puts all screens in one bundle. For errors in other bundles, the terminal can't show the line.
    EXPO_NO_METRO_LAZY: '1',
    BROWSER: 'none',
  }),
];

/** Ends both servers. This process ends after them, so that the next start finds their ports free. */
const stop = (code) => {
  process.exitCode ??= code;
  for (const child of children) child.kill();
};
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));
