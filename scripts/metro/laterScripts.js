const { createHash } = require('node:crypto');

/** The size in characters from which a script shared by several pages stays one of its own. */
const BIG = 20_000;

/** The addresses of the scripts that an `import()` loads together, as Expo writes them. */
const LISTS = /\["\/_expo\/[^\]]+"\]/g;

/**
 * Expo makes a script for each set of modules that the same pages share: hundreds, of which one page can need a hundred. Here
 * the small ones become part of each page's own script. Of a module that comes several times the first one loaded is used.
 */
exports.joinScripts = function joinScripts(output) {
  if (!output.artifacts) return;
  const scripts = new Map(output.artifacts.map((artifact) => [`/${artifact.filename}`, artifact]));
  const isBig = ({ filename, source }) => filename.includes('/__shared-') && source.length >= BIG;
  const big = new Set([...scripts.keys()].filter((address) => isBig(scripts.get(address))));
  const joined = new Map();

  const join = (list) => {
    const addresses = JSON.parse(list);
    const parts = addresses.filter((address) => !big.has(address));
    if (parts.length < 2) return list;
    // The names of the parts change with their content.
    const hash = createHash('md5').update(parts.join()).digest('hex');
    const address = parts[0].replace(/\w+(?=\.js$)/, hash);
    joined.set(address, parts);
    return JSON.stringify([...addresses.filter((each) => big.has(each)), address]);
  };
  for (const script of scripts.values()) {
    if (script.type === 'js') script.source = script.source.replace(LISTS, join);
  }
  for (const [address, parts] of joined) {
    const source = parts.map((part) => scripts.get(part).source).join('\n');
    output.artifacts.push({ ...scripts.get(parts[0]), filename: address.slice(1), source });
  }
  // What is only a part of others by now is needed no more.
  const lists = output.artifacts.flatMap(
    ({ type, source }) => (type === 'js' ? source.match(LISTS) : null) ?? [],
  );
  const needed = new Set(lists.flatMap((list) => JSON.parse(list)));
  output.artifacts = output.artifacts.filter(
    ({ type, metadata, filename }) => type !== 'js' || !metadata.isAsync || needed.has(`/${filename}`),
  );
};
