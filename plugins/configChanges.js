const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

/**
 * Android makes the app's activity anew when the shopper changes a setting that isn't named here. The JavaScript would run
 * on, and draw its first screen again.
 */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const named = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return config;
  });
