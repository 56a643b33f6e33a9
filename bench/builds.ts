import { spawn } from 'node:child_process';
import { join } from 'node:path';

const root = join(__dirname, '..');
export const results = join(root, '.bench');

/** The app for browsers and for phones, and the empty shell beside it. */
export const keptBuilds = { app: join(results, 'app'), shell: join(results, 'shell') };

export const makeBuilds = async () => {
  const builds = keptBuilds;
  await Promise.all([
    exportBuild(root, builds.app, '--platform', 'web', '--platform', 'android', '--source-maps'),
    exportBuild(join(__dirname, 'shell'), builds.shell, '--platform', 'web'),
  ]);
  return builds;
};

const exportBuild = (project: string, output: string, ...options: string[]) =>
  new Promise<void>((resolve, reject) => {
    const child = spawn(
      'npx',
      ['--no-install', 'expo', 'export', '--output-dir', output, ...options],
      {
        cwd: project,
      },
    );
    let log = '';
    child.stdout.on('data', (text) => (log += text));
    child.stderr.on('data', (text) => (log += text));
    child.on('close', (code) => (code === 0 ? resolve() : reject(new Error(log))));
  });
