// Measures how fast the app is, compared with an empty one. Prints a table, and stores it as JSON
// in .bench/.
import { offline, prepareBrowser, preparePackages, run } from './prepare.mjs';

await preparePackages();
run('npx', ['--no-install', 'tsx', 'bench/index.ts', ...process.argv.slice(2)], {
  env: { ...offline, CI: '1', ...prepareBrowser() },
});
