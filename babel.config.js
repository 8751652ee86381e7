/**
 * React Compiler makes components draw again only what has changed. The code of the home page does without it: its scripts
 * would grow.
 */
const sources = (file) =>
  /\/(screens|components)\/\w+\//.test(file) &&
  !/\/(home|blocks|buttons|headers|notices|products|search)\//.test(file);

module.exports = {
  presets: [['babel-preset-expo', { 'react-compiler': { sources } }]],
};
