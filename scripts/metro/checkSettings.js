const { readFileSync } = require('node:fs');

const table = readFileSync(require.resolve('../../.env.example'), 'utf8');
const [, forTests, forShoppers] = table.split('\n# --- ');
const namesIn = (part) => part.match(/^# \w+(?==)/gm).map((line) => line.slice(2));

/** The names of all settings. */
exports.settings = { forTests: namesIn(forTests), forShoppers: namesIn(forShoppers) };

/** Stops a build for shoppers that lacks a setting: the app would use the sandbox's in its place. */
exports.checkSettings = function checkSettings(env) {
  if (env.NODE_ENV !== 'production' || !env.EXPO_PUBLIC_GATEWAY_PROD) return;
  const missing = exports.settings.forShoppers.filter((name) => !env[name]);
  if (!missing.length) return;
  throw new Error(
    `A build with the shop's own gateway needs these settings, too: ${missing.join(', ')}. See .env.example. ` +
      'Some of them stand in the native projects: make those anew with "npx expo prebuild".',
  );
};
