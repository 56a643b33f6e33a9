module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/(src|cloud)/**/*.test.ts?(x)'],
  resolver: '<rootDir>/scripts/jest/resolver.js',
  setupFiles: ['<rootDir>/scripts/jest/setup.ts'],
  globalSetup: '<rootDir>/scripts/jest/zone.js',
};
