// Prepares packages, build and browser, with Node.js's own modules only.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

export const run = (command, args, options = {}) => {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
};

/** A temporary folder per user, because the bundler can't clear another user's cache. */
const ownRoom = join(tmpdir(), `lumadex-${process.getuid?.() ?? ''}`);
mkdirSync(ownRoom, { recursive: true });

export const offline = {
  // The default for phone apps that are built here. A release names its own settings instead.
  LUMADEX_CLOUD: 'http://localhost:4100',
  ...process.env,
  TMPDIR: ownRoom,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
};

/** Installs the packages, unless those of the current lock file are installed. */
export const preparePackages = () => {
  const lock = readFileSync(join(root, 'package-lock.json'), 'utf8');
  const stamp = join(root, 'node_modules', '.installed-lock');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  run('npm', ['ci', '--no-audit', '--no-fund'], {
    env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
  });
  writeFileSync(stamp, lock);
};

/** The sources of the browser build. */
const SOURCES = [
  ...['index.ts', 'src', 'public', ':!*.test.*'],
  ...['app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'],
];

const isBuildOld = (page) => {
  const command = ['ls-files', '-co', '--exclude-standard', ...SOURCES];
  const files = execFileSync('git', command, { cwd: root, encoding: 'utf8' }).trim().split('\n');
  const toTime = (file) => statSync(join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
  return files.some((file) => toTime(file) > toTime(page));
};

/** Builds the app for the browser, unless the build is newer than its sources. */
export const prepareBuild = () => {
  const page = join('dist', 'index.html');
  if (!isBuildOld(page)) return;
  const start = new Date();
  run('npx', ['--no-install', 'expo', 'export', '--platform', 'web', '--output-dir', 'dist'], {
    env: { ...offline, CI: '1' },
  });
  // Changes during the build aren't part of it.
  utimesSync(join(root, page), start, start);
};

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome'];

/** Chrome on a Mac, where it isn't on the path. */
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** A browser without windows, which does half the work of a whole one. */
const SHELL = '/usr/lib/chromium/chromium-headless-shell';

const findOnPath = (names) => {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name);
      if (existsSync(file) && statSync(file).isFile()) return file;
    }
  }
};

const isRoot = process.getuid?.() === 0;

/** Returns the browser in `LUMADEX_CHROMIUM`, or an installed one, or installs one. */
const findBrowser = () => {
  const named = process.env.LUMADEX_CHROMIUM;
  if (named) return named;
  if (existsSync(SHELL)) return SHELL;
  const other = findOnPath(BROWSERS) ?? (existsSync(MAC_CHROME) ? MAC_CHROME : undefined);
  const apt = findOnPath(['apt-get']);
  // Uses another installed browser if installing the shell could require a password.
  if (other && !(apt && isRoot)) return other;
  if (!apt) throw new Error('No Chrome found. Install it, or set LUMADEX_CHROMIUM to its path.');

  const install = (...args) => {
    const [command, ...rest] = [...(isRoot ? [] : ['sudo']), apt, ...args];
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    return spawnSync(command, rest, { cwd: root, stdio: 'inherit', env }).status === 0;
  };
  const packages = ['chromium-headless-shell', 'fonts-noto-cjk'];
  install('update', '-q');
  if (install('install', '-qy', '--no-install-recommends', ...packages)) return SHELL;
  if (other) return other;
  throw new Error('Chromium could not be installed. Name one in LUMADEX_CHROMIUM.');
};

/** The environment for a browser: its path, and a Japanese phone's language and time zone. */
export const prepareBrowser = () => ({
  LUMADEX_CHROMIUM: findBrowser(),
  FC_LANG: 'ja',
  TZ: 'Asia/Tokyo',
});
