const { createHash } = require('node:crypto');
const { readdirSync, readFileSync, statSync } = require('node:fs');
const { dirname, join } = require('node:path');

const ROOT = dirname(require.resolve('../../package.json'));

/** A hash of all images and their names. */
exports.hashOfImages = function hashOfImages() {
  const hash = createHash('md5');
  for (const folder of ['assets', 'library/assets']) {
    for (const name of readdirSync(join(ROOT, folder), { recursive: true }).sort()) {
      const file = join(ROOT, folder, name);
      if (statSync(file).isFile()) hash.update(name).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
};
