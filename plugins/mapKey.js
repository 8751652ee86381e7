const maps = require('react-native-maps/app.plugin');

/** Android's map wants its key when the app is built. An iPhone has a map of its own. */
module.exports = (app) =>
  maps.default(app, { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_KEY_ANDROID });
