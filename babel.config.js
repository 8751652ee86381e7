const { relative } = require('node:path');

const COMPONENTS = /^(library\/)?src\/(screens|components)\//;
const OF_HOME_PAGE =
  /\/(screens|components)\/((home|blocks|buttons|headers|notices|products|search)\/|[^/]+$)/;

/**
 * React Compiler memoises components, so that React renders only what has changed. In browsers the code of the home page
 * is not compiled: its scripts would become larger.
 */
module.exports = (api) => {
  const isInBrowser = api.caller((caller) => caller?.platform === 'web');
  const sources = (file) => {
    const path = relative(module.path, file);
    return COMPONENTS.test(path) && !(isInBrowser && OF_HOME_PAGE.test(path));
  };
  return { presets: [['babel-preset-expo', { 'react-compiler': { sources } }]] };
};
