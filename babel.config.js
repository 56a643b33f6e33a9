module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // A build carries the few components of that library that the app draws, not all of them.
    env: { production: { plugins: ['react-native-paper/babel'] } },
  };
};
