import { execFileSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { expo } from '../app.json';
import { development } from '../src/config/development';
import { withoutSettings } from './metro/checkSettings';
import { androidProject } from './prebuild';

const identifier = expo.ios.bundleIdentifier;

/** What `npx expo prebuild` would write into the native projects. */
function projects(settings = {}) {
  const env = { ...withoutSettings(process.env), EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings };
  const config = execFileSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'],
    {
      env,
    },
  );
  const { android, ios, locales, _internal } = JSON.parse(`${config}`);
  const { manifest, styles } = _internal.modResults.android;
  const { infoPlist, entitlements } = _internal.modResults.ios;
  const [application] = manifest.manifest.application;
  const mapKey = application['meta-data'].find(
    ({ $ }: { $: Record<string, string> }) => $['android:name'] === 'com.google.android.geo.API_KEY',
  );
  const linked = application.activity[0]['intent-filter'].flatMap(
    ({ data = [] }: { data?: { $: Record<string, string> }[] }) => data.map(({ $ }) => $),
  );
  const permissions = manifest.manifest['uses-permission'].filter(
    ({ $ }: { $: Record<string, string> }) => $['tools:node'] !== 'remove',
  );
  const reasons = Object.keys(infoPlist).filter((name) => name.endsWith('UsageDescription'));
  return {
    schemes: linked.map(($: Record<string, string>) => $['android:scheme']),
    hosts: linked.flatMap(($: Record<string, string>) => $['android:host'] ?? []),
    schemesOnApple: infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes,
    hostsOnApple: entitlements['com.apple.developer.associated-domains'],
    mapKey: mapKey?.$['android:value'],
    isBackedUp: application.$['android:allowBackup'],
    theme: styles.resources.style[0].$.parent,
    canBeDarkened: styles.resources.style[0].item.find(
      ({ $ }: { $: Record<string, string> }) => $.name === 'android:forceDarkAllowed',
    )?._,
    name: infoPlist.CFBundleDisplayName,
    languagesOnApple: infoPlist.CFBundleLocalizations,
    googleServices: android.googleServicesFile,
    merchants: entitlements['com.apple.developer.in-app-payments'],
    asksForCamera: JSON.stringify(permissions).includes('CAMERA'),
    givesReasonForCamera: reasons.includes('NSCameraUsageDescription'),
    reasonsInEnglishOnly: reasons.filter((name) => !(name in locales.ar.ios)),
    needsTrackingDomains: ios.privacyManifests?.NSPrivacyTracking,
  };
}

test('without settings the native projects get the values of development', { timeout: 60_000 }, () =>
  expect(projects()).toEqual({
    schemes: ['mirelzove', 'mirelZove'],
    hosts: [],
    schemesOnApple: ['mirelzove', identifier],
    hostsOnApple: [],
    mapKey: development.googleKey,
    isBackedUp: 'false',
    theme: 'Theme.AppCompat.Light.NoActionBar',
    canBeDarkened: 'false',
    name: 'Mirel',
    languagesOnApple: ['en', 'ar'], // Without this list an iPhone takes the app for an Arabic one.
    merchants: [`merchant.${identifier}`],
    asksForCamera: false,
    givesReasonForCamera: true, // required, because linked packages could ask for the camera
    reasonsInEnglishOnly: [],
    needsTrackingDomains: false,
  }),
);

test('the native projects get their keys, links and merchant from the settings', { timeout: 60_000 }, () => {
  const settings = {
    EXPO_PUBLIC_GOOGLE_KEY_ANDROID: 'map-key',
    GOOGLE_SERVICES_FILE: './google-services.json',
    EXPO_PUBLIC_APPLE_MERCHANT: 'merchant.shop',
    EXPO_PUBLIC_SHOP: 'are=https://www.shop.ae|shop_ae,kwt=https://www.shop.com.kw/|shop_kw',
    EXPO_PUBLIC_FACEBOOK_BACK: 'fb7://authorize',
    EXPO_PUBLIC_GOOGLE_BACK: 'com.example.google.7:/signed-in',
  };
  expect(projects(settings)).toMatchObject({
    schemes: ['mirelzove', 'fb7', 'com.example.google.7', 'mirelZove', 'https', 'https'],
    hosts: ['www.shop.ae', 'www.shop.com.kw'],
    schemesOnApple: ['mirelzove', 'fb7', 'com.example.google.7', identifier],
    hostsOnApple: ['applinks:www.shop.ae', 'applinks:www.shop.com.kw'],
    mapKey: 'map-key',
    googleServices: './google-services.json',
    merchants: ['merchant.shop'],
  });
});

test(
  'the plugins add the push icon, the configuration changes and the code for links and requests to the Android project',
  {
    timeout: 120_000,
  },
  () => {
    const { activity, application, configChanges, drawables, colours } = androidProject();
    expect(drawables).toContain('name="ic_mirel_logo">@drawable/notification_icon<');
    expect(colours).toContain('name="notification_icon_color">#A1E2C8<');
    const changes = [
      'fontScale',
      'density',
      'locale',
      'layoutDirection',
      'screenSize',
      'smallestScreenSize',
      'navigation',
    ];
    expect(configChanges).toEqual(expect.arrayContaining(changes));
    expect(activity).toMatch(
      / onCreate\([^}]*savedInstanceState != null[^}]*intent = Intent\(\)[^}]*super\.onCreate/,
    );
    expect(activity).toMatch(/ onNewIntent\([^}]*setIntent\(intent\)/);
    expect(activity).toMatch(/ onStart\([^}]*evictAll\(\)/);
    expect(application).toMatch(/setOkHttpClientFactory.*loadReactNative\(this\)/s);
    expect(activity).toMatch(/ invokeDefaultOnBackPressed\([^}]*if \(moveTaskToBack\(false\)\) return\n/);
  },
);
