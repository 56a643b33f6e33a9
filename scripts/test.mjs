// Runs all checks, also in a fresh clone: quick checks, builds for web and phones, scenarios.
import { check } from './check.mjs';
import { checkNativeProjects } from './nativeProjects.mjs';
import { build, prepareBrowser, preparePackages } from './prepare.mjs';
import { walk } from './scenario.mjs';

await preparePackages();
prepareBrowser();
if (!(await check())) process.exit(1);

build('--platform', 'all', '--clear');
checkNativeProjects();
walk([]);
