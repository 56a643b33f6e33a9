const fs = require('fs');

// Unit tests run on the browser's counterparts of the phone's facilities: they can be steered.
module.exports = (request, options) => {
  const file = options.defaultResolver(request, options);
  if (!/[\\/]src[\\/]platform[\\/]/.test(file) || /\.web\.tsx?$/.test(file)) return file;
  const counterpart = file.replace(/\.(tsx?)$/, '.web.$1');
  return fs.existsSync(counterpart) ? counterpart : file;
};
