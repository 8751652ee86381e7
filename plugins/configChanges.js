const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

/**
 * Android recreates the app's activity when the shopper changes a setting of the phone that isn't named here. The
 * JavaScript keeps running then, but draws its first screen again.
 */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const named = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return config;
  });
