const { withAndroidManifest } = require('expo/config-plugins');

const SCHEMES = ['tel', 'mailto'];

/**
 * Android tells an app only about those services of other apps that it has named: those that open the links, and the
 * speech recognition.
 */
module.exports = (app) =>
  withAndroidManifest(app, (config) => {
    const queries = (config.modResults.manifest.queries ??= [{}]);
    (queries[0].intent ??= []).push(
      ...SCHEMES.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
      { action: [{ $: { 'android:name': 'android.speech.RecognitionService' } }] },
    );
    return config;
  });
