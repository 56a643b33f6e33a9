module.exports = (api) => {
  api.cache(true);
  return {
    // Without this preset, phones don't wait at the first `await` of some async functions.
    presets: ['babel-preset-expo'],
    env: {
      // Turns `import()` into `require()`, because Jest can't run `import()`.
      test: { plugins: ['@babel/plugin-transform-dynamic-import'] },
    },
  };
};
