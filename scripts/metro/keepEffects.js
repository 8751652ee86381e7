/**
 * Keeps modules that are imported only for their side effects. Expo removes such an import as unused unless
 * it is the first of its file.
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
