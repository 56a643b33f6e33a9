import { spawn } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const root = join(__dirname, '..');
export const results = join(root, '.bench');

/** The builds' folders. `phone` and `phoneShell` contain Android scripts that aren't minified. */
export const keptBuilds = {
  app: join(results, 'app'),
  shell: join(results, 'shell'),
  phone: join(results, 'phone'),
  phoneShell: join(results, 'phoneShell'),
};

export type Builds = typeof keptBuilds;

const BROWSER = ['--platform', 'web'];
const PHONE = ['--platform', 'android'];
const READABLE = ['--no-bytecode', '--no-minify'];

export const makeBuilds = async () => {
  const builds = keptBuilds;
  const shell = join(__dirname, 'shell');
  await Promise.all([
    exportBuild(root, builds.app, ...BROWSER, ...PHONE, '--source-maps'),
    exportBuild(shell, builds.shell, ...BROWSER),
  ]);
  await Promise.all([
    exportBuild(root, builds.phone, ...PHONE, ...READABLE),
    exportBuild(shell, builds.phoneShell, ...PHONE, ...READABLE),
  ]);
  return builds;
};

const exportBuild = (project: string, output: string, ...options: string[]) =>
  new Promise<void>((resolve, reject) => {
    const child = spawn(
      'npx',
      ['--no-install', 'expo', 'export', '--output-dir', output, ...options],
      { cwd: project },
    );
    let log = '';
    child.stdout.on('data', (text) => (log += text));
    child.stderr.on('data', (text) => (log += text));
    child.on('close', (code) => (code === 0 ? resolve() : reject(new Error(log))));
  });

/** Returns the main script, which is the largest. The others are loaded later. */
export const findScript = (build: string, platform: string, ending = '.js') => {
  const folder = join(build, '_expo', 'static', 'js', platform);
  const files = readdirSync(folder)
    .filter((file) => file.endsWith(ending))
    .map((file) => join(folder, file));
  const [main] = files.sort((one, other) => statSync(other).size - statSync(one).size);
  if (!main) throw new Error(`No script in ${folder}`);
  return main;
};
