const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/**
 * The app's pages stay light in dark mode. So everything that takes its colours from Android's theme has to stay light,
 * too: alerts, date pickers, and texts without a colour of their own. Some phones would make the whole app dark themselves,
 * if the theme didn't forbid that.
 */
module.exports = (app) =>
  withAndroidStyles(app, (config) => {
    const theme = config.modResults.resources.style.find(({ $: { name } }) => name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    config.modResults = AndroidConfig.Styles.assignStylesValue(config.modResults, {
      add: true,
      parent: theme.$,
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    });
    return config;
  });
