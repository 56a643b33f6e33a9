// Packages that are published for bundlers and need translating for Node.js.
const untranslated = [
  '(@?react-native|@expo|expo|@react-navigation|react-navigation|@unimodules|unimodules)',
  '(immer|@reduxjs|react-redux|d3-|internmap|native-base|markdown-it-cjk|get-east-asian)',
].join('|');

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/(src|cloud)/**/*.test.ts?(x)'],
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [`/node_modules/(?!${untranslated})`],
  resolver: '<rootDir>/scripts/jest/resolver.js',
  setupFiles: ['<rootDir>/scripts/jest/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/texts.ts'],
  globalSetup: '<rootDir>/scripts/jest/zone.js',
  // From Node.js 22 on each look at the sandbox's own one takes its time, and proofs take millions.
  sandboxInjectedGlobals: ['Math'],
  // A busy machine is slow, not wrong.
  testTimeout: 60_000,
};
