const { withAndroidStyles } = require('expo/config-plugins');

/** The app has light colours only. Android's alerts, date pickers and web pages would be dark in dark mode. */
module.exports = (app) =>
  withAndroidStyles(app, (config) => {
    const theme = config.modResults.resources.style.find(({ $: { name } }) => name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return config;
  });
