const fs = require('fs');

// Unit tests use the browser's files of the phone facilities and of `WebFrame`, which they can
// control. An import with the file's extension gets the phones' file.
const HAS_COUNTERPART = /[\\/]src[\\/](platform[\\/]|view[\\/]components[\\/]WebFrame)/;

module.exports = (request, options) => {
  const file = options.defaultResolver(request, options);
  if (!HAS_COUNTERPART.test(file) || /\.tsx?$/.test(request)) return file;
  const counterpart = file.replace(/\.(tsx?)$/, '.web.$1');
  return fs.existsSync(counterpart) ? counterpart : file;
};
