const { loadModuleSync } = require('@expo/require-utils');
const maps = require('react-native-maps/app.plugin');

const { development } = loadModuleSync(require.resolve('../src/config/development.ts'));

/**
 * Adds what an Android app needs for Google's services: the key for maps, without which the app would crash when it
 * shows one, and the file for push messages. An iPhone has its own maps.
 */
module.exports = (app) => {
  app.android.googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  const androidGoogleMapsApiKey = process.env.EXPO_PUBLIC_GOOGLE_KEY_ANDROID ?? development.googleKey;
  return maps.default(app, { androidGoogleMapsApiKey });
};
