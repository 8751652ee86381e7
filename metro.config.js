const { getDefaultConfig } = require('expo/metro-config');
const { checkSettings } = require('./scripts/metro/checkSettings');
const { addCompileHint } = require('./scripts/metro/compileHint');
const { hashOfImages } = require('./scripts/metro/hashOfImages');
const { keepEffects } = require('./scripts/metro/keepEffects');
const { joinScripts } = require('./scripts/metro/joinScripts');
const { preload } = require('./scripts/metro/preload');
const { recordSources } = require('./scripts/metro/sources');

// Leaves code that no module uses out of the bundles.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';

const config = getDefaultConfig(__dirname);
// The development server puts the `.env` files into its bundle even when this variable is set.
if (process.env.EXPO_NO_DOTENV) config.resolver.blockList.push(/(^|[\\/])\.env(\.[\w.]+)?$/);
// A module runs when it is first used, not when it is imported.
config.transformer.getTransformOptions = async (_, { platform }) => {
  checkSettings(process.env, platform);
  return { transform: { inlineRequires: true, experimentalImportSupport: true } };
};
// The built code contains the settings, and the addresses of all files of an image, one for each density. The cache
// notices only changes of the imported file itself, so it needs a new version when a setting or an image changes.
config.cacheVersion = JSON.stringify([
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
  hashOfImages(),
]);

// Without `keepEffects` the removal of unused code also removes modules that are imported only for their side effects,
// such as the brand's fonts. `joinScripts`, `preload` and `addCompileHint` only make the start in a browser faster: each
// can go if a new version of Expo breaks it.
const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (entry, preModules, graph, options) => {
  keepEffects(graph);
  const output = await serialize(entry, preModules, graph, options);
  if (graph.transformOptions.platform === 'web') {
    joinScripts(output);
    preload(output);
    addCompileHint(output);
  }
  recordSources(graph, output);
  return output;
};
module.exports = config;
