const fs = require('fs');

// Unit tests run on the browser's counterparts of the phone's facilities, which can be steered, and
// of the frame around web pages. Who names a file with its ending gets the phone's own.
const HAS_COUNTERPART = /[\\/]src[\\/](platform[\\/]|view[\\/]components[\\/]WebFrame)/;

module.exports = (request, options) => {
  const file = options.defaultResolver(request, options);
  if (!HAS_COUNTERPART.test(file) || /\.tsx?$/.test(request)) return file;
  const counterpart = file.replace(/\.(tsx?)$/, '.web.$1');
  return fs.existsSync(counterpart) ? counterpart : file;
};
