module.exports = {
  dependencies: {
    // Its native half speeds up a way of signing in that the app doesn't use.
    'amazon-cognito-identity-js': { platforms: { android: null, ios: null } },
  },
};
