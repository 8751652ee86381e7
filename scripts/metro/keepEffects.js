/**
 * Lets modules stand that are imported without a name, for what they do. Where one isn't the first import of
 * its file, Expo takes it for unused.
 */
exports.keepEffects = function keepEffects({ dependencies }) {
  for (const module of dependencies.values()) {
    const uses = [...module.dependencies.values()];
    for (const { type, specifiers, source } of module.output[0].data.ast?.program.body ?? []) {
      if (type !== 'ImportDeclaration' || specifiers.length) continue;
      const { absolutePath } = uses.find(({ data }) => data.name === source.value);
      dependencies.get(absolutePath).sideEffects = true;
    }
  }
};
