const { withAndroidManifest } = require('expo/config-plugins');

const SCHEMES = ['tel', 'mailto'];

/** Android answers whether a link can be opened only for the kinds of links that the app has named. */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const queries = (config.modResults.manifest.queries ??= [{}]);
    (queries[0].intent ??= []).push(
      ...SCHEMES.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    );
    return config;
  });
