const { relative } = require('node:path');

/**
 * React Compiler makes components draw again only what has changed. The code of the home page does without it: its scripts
 * would grow.
 */
const sources = (file) =>
  /^(library\/)?src\/(screens|components)\/(?!(home|blocks|buttons|headers|notices|products|search)\/)\w+\//.test(
    relative(module.path, file),
  );

module.exports = {
  presets: [['babel-preset-expo', { 'react-compiler': { sources } }]],
};
