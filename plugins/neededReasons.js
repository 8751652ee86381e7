const { withInfoPlist } = require('expo/config-plugins');

/**
 * Apple requires texts that explain why an app uses the camera, the microphone and the location in the background, as
 * soon as linked code could ask for them. This app never asks, so the plugins of the packages delete these texts, and
 * this plugin puts them back. It stands first in `app.json`, because the first plugin there changes the project last.
 */
module.exports = (app) => {
  const reasons = Object.entries(app.ios.infoPlist).filter(([name]) => name.endsWith('UsageDescription'));
  return withInfoPlist(app, (config) => {
    Object.assign(config.modResults, Object.fromEntries(reasons));
    return config;
  });
};
