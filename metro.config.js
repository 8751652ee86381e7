const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// A module runs when it is first used, not when it is imported.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });
// The settings are written into the code: other settings must not find it in the cache.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);
module.exports = config;
