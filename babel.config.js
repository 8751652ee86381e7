const { relative } = require('node:path');

const COMPONENTS = /^(library\/)?src\/(screens|components)\//;
const OF_HOME_PAGE =
  /\/(screens|components)\/((home|blocks|buttons|headers|notices|products|search)\/|[^/]+$)/;

/**
 * React Compiler makes components draw again only what has changed. In a browser the code of the home page does without it:
 * its scripts would grow.
 */
module.exports = (api) => {
  const isInBrowser = api.caller((caller) => caller?.platform === 'web');
  const sources = (file) => {
    const path = relative(module.path, file);
    return COMPONENTS.test(path) && !(isInBrowser && OF_HOME_PAGE.test(path));
  };
  return { presets: [['babel-preset-expo', { 'react-compiler': { sources } }]] };
};
