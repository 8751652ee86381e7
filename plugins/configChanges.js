const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = [
  ...['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'],
  'navigation', // changes when some keyboards are connected
  ...['touchscreen', 'colorMode'], // can change when the app is moved to another screen
];

/**
 * Names more configuration changes in the manifest. After one that isn't named there, Android recreates the app's activity:
 * the JavaScript keeps running, but draws its first screen again.
 */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const named = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return config;
  });
