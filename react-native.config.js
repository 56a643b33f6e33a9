module.exports = {
  dependencies: {
    // Only tests use it, as a client of another make. Phones would build its native half.
    'amazon-cognito-identity-js': { platforms: { android: null, ios: null } },
  },
};
