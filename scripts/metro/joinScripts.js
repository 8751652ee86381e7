const { createHash } = require('node:crypto');
const { sectionsFrom } = require('./sourceMaps');

/** A script that several pages share stays separate if it has at least so many characters. */
const BIG = 20_000;

/** The addresses of the scripts that an `import()` loads together, as Expo writes them. */
const LISTS = /\["\/_expo\/[^\]]+"\]/g;

/** The comments at the end of a script: the address of its source map, and an id that both have. */
const LAST_COMMENTS = /(\n\/\/# \w+=.*)+\s*$/;

/** Joins several scripts into one, and also their source maps, if the build has any. */
function joinParts(files, address, parts) {
  const sources = parts.map((part) => files.get(part).source.replace(LAST_COMMENTS, ''));
  const script = { ...files.get(parts[0]), filename: address.slice(1), source: sources.join('\n') };
  const maps = parts.map((part) => files.get(`${part}.map`));
  if (!maps[0]) return [script];

  let line = 0;
  const sections = maps.flatMap(({ source }, index) => {
    const moved = sectionsFrom(line, JSON.parse(source));
    line += sources[index].split('\n').length;
    return moved;
  });
  script.source += `\n//# sourceMappingURL=${address}.map`;
  const source = JSON.stringify({ version: 3, sections });
  return [script, { ...maps[0], filename: `${script.filename}.map`, source }];
}

/**
 * Expo makes a script for each set of modules that the same pages share. There are hundreds, and one page can need a
 * hundred of them. This makes the small ones part of each page's own script. A module can then be in several scripts; the
 * copy that is loaded first is used.
 *
 * Measured with Expo SDK 58: a page needs up to 4 scripts instead of 95, and the scripts of the first load, which name
 * them all, are 16 kB smaller, compressed.
 */
exports.joinScripts = function joinScripts(output) {
  if (!output.artifacts) return;
  const files = new Map(output.artifacts.map((artifact) => [`/${artifact.filename}`, artifact]));
  const isBig = (address) => /\/__shared-.*\.js$/.test(address) && files.get(address).source.length >= BIG;
  const big = new Set([...files.keys()].filter(isBig));
  const joined = new Map();
  const needed = new Set();

  const join = (list) => {
    const addresses = JSON.parse(list);
    const parts = addresses.filter((address) => !big.has(address));
    const together = addresses.filter((address) => big.has(address));
    if (parts.length > 1) {
      // The names of the parts change with their content, and so does this name, which is made from them.
      const hash = createHash('md5').update(parts.join()).digest('hex');
      const address = parts[0].replace(/\w+(?=\.js$)/, hash);
      joined.set(address, parts);
      together.push(address);
    } else together.push(...parts);
    for (const address of together) needed.add(address);
    return JSON.stringify(together);
  };
  for (const file of files.values()) {
    if (file.type === 'js') file.source = file.source.replace(LISTS, join);
  }

  for (const [address, parts] of joined) {
    for (const file of joinParts(files, address, parts)) files.set(`/${file.filename}`, file);
  }
  for (const part of [...joined.values()].flat()) {
    if (!needed.has(part) && files.delete(part)) files.delete(`${part}.map`);
  }
  output.artifacts = [...files.values()];
};
