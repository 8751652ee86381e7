const { withAndroidStyles } = require('expo/config-plugins');

/**
 * The app's pages stay light in dark mode. So everything that takes its colours from Android's theme has to stay light,
 * too: alerts, date pickers, and texts without a colour of their own.
 */
module.exports = (app) =>
  withAndroidStyles(app, (config) => {
    const theme = config.modResults.resources.style.find(({ $: { name } }) => name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return config;
  });
