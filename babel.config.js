module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    env: {
      // A build carries the few components of that library that the app draws, not all of them.
      production: { plugins: ['react-native-paper/babel'] },
      // What the app loads later, the unit tests load as Node.js can.
      test: { plugins: ['@babel/plugin-transform-dynamic-import'] },
    },
  };
};
