const { readFileSync } = require('node:fs');

const table = readFileSync(require.resolve('../../.env.example'), 'utf8');
const [, forTests, forShoppers] = table.split('\n# --- ');
const namesIn = (part) => part.match(/^# \w+(?==)/gm).map((line) => line.slice(2));

/** The names of all settings. */
exports.settings = { forTests: namesIn(forTests), forShoppers: namesIn(forShoppers) };

/** The names of the settings that this environment has. */
exports.settingsIn = (env) =>
  Object.values(exports.settings)
    .flat()
    .filter((name) => env[name] !== undefined);

/**
 * The environment for tests and measurements: without the settings of the shell, and with Expo told to read none from
 * `.env`. With settings the app would reach real services instead of the sandbox.
 */
exports.withoutSettings = function withoutSettings(env) {
  const rest = { ...env, EXPO_NO_DOTENV: '1' };
  for (const name of exports.settingsIn(env)) delete rest[name];
  return rest;
};

/** Stops a build for shoppers that names a test environment, or would use the sandbox's value for a missing setting. */
exports.checkSettings = function checkSettings(env, platform) {
  if (env.NODE_ENV !== 'production' || !env.EXPO_PUBLIC_GATEWAY_PROD) return;
  const environment = env.EXPO_PUBLIC_ENVIRONMENT ?? 'prod';
  if (environment !== 'prod')
    throw new Error(
      `Remove EXPO_PUBLIC_ENVIRONMENT=${environment}: the app stays in the environment in which it first starts, even after an update.`,
    );
  // The other settings are only for the native projects.
  const isNeeded = (name) => platform !== 'web' || name.startsWith('EXPO_PUBLIC_');
  const missing = exports.settings.forShoppers.filter((name) => isNeeded(name) && !env[name]);
  if (!missing.length) return;
  throw new Error(
    `A build with the shop's own gateway needs these settings, too: ${missing.join(', ')}. See .env.example. ` +
      'Some of them stand in the native projects: make those anew with "npx expo prebuild".',
  );
};
