const { withInfoPlist } = require('expo/config-plugins');

/**
 * Apple wants reasons for camera, microphone and constant location because linked code could ask for them. The app never
 * does, so the plugins of the packages delete the reasons. This one stands before them: the last plugin changes the project
 * first.
 */
module.exports = (app) => {
  const reasons = Object.entries(app.ios.infoPlist).filter(([name]) => name.endsWith('UsageDescription'));
  return withInfoPlist(app, (config) => {
    Object.assign(config.modResults, Object.fromEntries(reasons));
    return config;
  });
};
