const { loadModuleSync } = require('@expo/require-utils');
const maps = require('react-native-maps/app.plugin');

const { development } = loadModuleSync(require.resolve('../src/config/development.ts'));

/**
 * What Google wants of an Android app when it is built: the key of the map, without which each map would end the app,
 * and the file for push messages. An iPhone has a map of its own.
 */
module.exports = (app) => {
  app.android.googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  const androidGoogleMapsApiKey = process.env.EXPO_PUBLIC_GOOGLE_KEY_ANDROID ?? development.googleKey;
  return maps.default(app, { androidGoogleMapsApiKey });
};
