const { CodeGenerator } = require('expo/config-plugins');

/**
 * Inserts pieces of code into a file of the native project. Each piece has a name and consists of the code, the line that
 * it is placed at, and an offset: 0 inserts it before that line, 1 after it.
 */
module.exports = (config, pieces) => {
  for (const [tag, [newSrc, anchor, offset]] of Object.entries(pieces)) {
    const src = config.modResults.contents;
    const merged = CodeGenerator.mergeContents({ tag, src, newSrc, anchor, offset, comment: '//' });
    config.modResults.contents = merged.contents;
  }
  return config;
};
