// Stops with an unsupported version of Node.js. npm's scripts load this file first, also in versions
// that can't read the other files.
const { engines } = require('../package.json');

const toNumbers = (version) => version.match(/\d+/g).map(Number);

/** Accepts ranges such as `^20.19.4` and `>=24.3.0`. */
const isInRange = (range) => {
  const [major, minor, patch] = toNumbers(process.version);
  const [leastMajor, leastMinor, leastPatch] = toNumbers(range);
  if (major !== leastMajor) return range.startsWith('>=') && major > leastMajor;
  return minor > leastMinor || (minor === leastMinor && patch >= leastPatch);
};

if (!engines.node.split(' || ').some(isInRange)) {
  console.error(`Node.js ${process.version} is not supported. Install one of: ${engines.node}`);
  process.exit(1);
}
