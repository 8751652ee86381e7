const { withAndroidManifest } = require('expo/config-plugins');

const SCHEMES = ['tel', 'mailto'];

/** Names these kinds of links in the manifest. For kinds that aren't named there, `canOpenURL` is always false. */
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
