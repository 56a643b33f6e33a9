// Runs all checks, also in a fresh clone: quick checks, builds for web and phones, scenarios.
import { check } from './check.mjs';
import { checkNativeProjects } from './nativeProjects.mjs';
import { offline, prepareBrowser, preparePackages, run } from './prepare.mjs';
import { walk } from './scenario.mjs';

preparePackages();
prepareBrowser();
if (!(await check())) process.exit(1);

run(
  'npx',
  ['--no-install', 'expo', 'export', '--platform', 'all', '--output-dir', 'dist', '--clear'],
  {
    env: { ...offline, CI: '1' },
  },
);
checkNativeProjects();
walk([]);
