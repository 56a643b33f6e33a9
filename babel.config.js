module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    env: {
      // What the app loads later, the unit tests load as Node.js can.
      test: { plugins: ['@babel/plugin-transform-dynamic-import'] },
    },
  };
};
