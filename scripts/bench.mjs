// How fast the app is, held to an empty one. Prints a table and leaves it in .bench/ as JSON.
import { offline, prepareBrowser, preparePackages, run } from './prepare.mjs';

preparePackages();
run('npx', ['--no-install', 'tsx', 'bench/index.ts', ...process.argv.slice(2)], {
  env: { ...offline, CI: '1', ...prepareBrowser() },
});
