module.exports = {
  dependencies: {
    // Only tests use this package. Otherwise the app would contain its native code.
    'amazon-cognito-identity-js': { platforms: { android: null, ios: null } },
  },
};
