const naming = require('@expo/metro-config/build/serializer/computeChunkFilenames');
const { Chunk } = require('@expo/metro-config/build/serializer/serializeChunks');

/** The size in characters from which a module shared by several lazy scripts gets a script of its own. */
const BIG = 20_000;

const usesOf = ({ dependencies }) => [...dependencies.values()].filter(({ absolutePath }) => absolutePath);
const isLater = ({ data }) => Boolean(data.data.asyncType);
const sizeOf = (modules) => modules.reduce((sum, { output }) => sum + output[0].data.code.length, 0);

/**
 * Expo puts every module that two lazy scripts share into a script that the page loads at the start, which
 * would grow with every feature. Here each lazy script has its own copy, of which the first one loaded is
 * used, and large modules get scripts of their own. Returns which of those each lazy script needs.
 */
function share({ chunks, chunksByPath }) {
  const common = [...chunks].find(({ name }) => name === '/__common.js');
  if (!common) return new Map();
  const { deps, graph, options } = common;
  for (const chunk of chunks) chunk.requiredChunks.delete(common);
  chunks.delete(common);

  // A module that is imported both lazily and statically has no script of its own.
  for (const use of [...graph.dependencies.values()].flatMap(usesOf).filter(isLater)) {
    const module = graph.dependencies.get(use.absolutePath);
    if (chunksByPath.get(module.path) !== common) continue;
    const own = new Chunk(module.path, new Set([module]), graph, options, true);
    chunks.add(own);
    chunksByPath.set(module.path, own);
  }

  const later = [...chunks].filter(({ isAsync, sealed }) => isAsync && !sealed);
  for (const chunk of later) {
    for (const module of chunk.deps) {
      for (const use of usesOf(module)) {
        const next = graph.dependencies.get(use.absolutePath);
        if (deps.has(next) && !isLater(use)) chunk.deps.add(next); // and looks at what that one uses
      }
    }
  }

  const sets = new Map();
  for (const module of deps) {
    const users = later.filter((chunk) => chunk.deps.has(module));
    const key = users.map(({ name }) => name).join();
    if (!sets.has(key)) sets.set(key, { users, modules: [] });
    sets.get(key).modules.push(module);
  }
  const needs = new Map(later.map((chunk) => [chunk, []]));
  for (const { users, modules } of sets.values()) {
    if (users.length < 2 || sizeOf(modules) < BIG) continue;
    const shared = new Chunk('/shared.js', new Set(modules), graph, options, true);
    chunks.add(shared);
    for (const chunk of users) {
      for (const module of modules) chunk.deps.delete(module);
      needs.get(chunk).push(shared);
    }
  }
  return needs;
}

const { precomputeChunkFilenames } = naming;

/** An URL of several scripts has spaces between them: `platform/laterScripts.web.ts` loads them together. */
naming.precomputeChunkFilenames = (build) => {
  const needs = share(build);
  // A script's name changes with the content of everything it can load.
  for (const [chunk, shared] of needs) {
    for (const script of shared) chunk.getAsyncChunkTargets(build.chunksByPath).add(script);
  }
  const names = precomputeChunkFilenames(build);
  for (const [chunk, shared] of needs) {
    const together = { isAsync: true };
    names.set(together, [...shared, chunk].map((script) => names.get(script)).join(' /'));
    for (const { path } of chunk.entries) build.chunksByPath.set(path, together);
  }
  return names;
};

exports.share = share;

/** Another version of Expo may have another build. */
exports.checkStart = ({ artifacts = [] }) => {
  if (artifacts.some(({ filename }) => filename.includes('__common'))) {
    throw new Error(
      'The page would load at its start what only later pages share: see scripts/metro/laterScripts.js',
    );
  }
};
