const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

/**
 * Names more settings of the phone in the manifest. When the shopper changes a setting that isn't named there, Android
 * recreates the app's activity: the JavaScript keeps running, but draws its first screen again.
 */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const named = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return config;
  });
