// Walks scenarios in the browser, those of some files or all: npm run scenario -- home badLuck
// Whatever else is given goes on to Playwright, like --workers 2 or -g WORDS.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

import { prepareBrowser, prepareBuild, preparePackages, root, run } from './prepare.mjs';

const toFile = (word) => {
  const file = join('e2e', `${word}.spec.ts`);
  return existsSync(join(root, file)) ? file : word;
};

/** Against the build that is there. */
export const walk = (words) => {
  const config = ['--config', 'e2e/playwright.config.ts'];
  run('npx', ['--no-install', 'playwright', 'test', ...config, ...words.map(toFile)], {
    env: { ...process.env, ...prepareBrowser() },
  });
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  preparePackages();
  prepareBuild();
  walk(process.argv.slice(2));
}
