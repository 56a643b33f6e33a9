module.exports = (api) => {
  api.cache(true);
  return {
    // Without its rewriting, the phones' engine goes past the first `await` of some async functions.
    presets: ['babel-preset-expo'],
    env: {
      // What the app loads later, the unit tests load as Node.js can.
      test: { plugins: ['@babel/plugin-transform-dynamic-import'] },
    },
  };
};
