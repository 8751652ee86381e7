import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';

const { checkSettings, settings, withoutSettings } = createRequire(import.meta.url)('./checkSettings');
const { forTests, forShoppers } = settings as Record<string, string[]>;

test('.env.example names the settings that the app and its native projects read', () => {
  const files = ['src/config/index.ts', ...readdirSync('plugins').map((name) => `plugins/${name}`)];
  const read = files.flatMap((file) => readFileSync(file, 'utf8').match(/(?<=process\.env\.)\w+/g) ?? []);
  expect([...forTests, ...forShoppers].sort()).toEqual([...new Set(read)].sort());
});

const complete = { NODE_ENV: 'production', ...Object.fromEntries(forShoppers.map((name) => [name, 'set'])) };

test.each([
  ['has no settings', { NODE_ENV: 'production' }],
  ['has all settings for shoppers and none for tests', complete],
  ['is made for development', { NODE_ENV: 'development', EXPO_PUBLIC_GATEWAY_PROD: 'set' }],
])("a build that %s isn't stopped", (_, env) => expect(() => checkSettings(env, 'android')).not.toThrow());

test.each(['EXPO_PUBLIC_PASSPHRASE', 'EXPO_PUBLIC_GOOGLE_KEY_ANDROID', 'GOOGLE_SERVICES_FILE'])(
  'a build with the shop’s own gateway stops without %s',
  (name) =>
    expect(() => checkSettings({ ...complete, [name]: '' }, 'android')).toThrow(
      `needs these settings, too: ${name}. `,
    ),
);

test('a build with the shop’s own gateway stops if it would start in a test environment', () =>
  expect(() => checkSettings({ ...complete, EXPO_PUBLIC_ENVIRONMENT: 'uat' }, 'web')).toThrow(
    'Remove EXPO_PUBLIC_ENVIRONMENT=uat',
  ));

test('a build for browsers needs the settings of the app, but not those of the native projects', () => {
  const { GOOGLE_SERVICES_FILE: _, ...env } = complete as Record<string, string>;
  expect(() => checkSettings(env, 'web')).not.toThrow();
  expect(() => checkSettings({ ...env, EXPO_PUBLIC_SHOP: '' }, 'web')).toThrow('too: EXPO_PUBLIC_SHOP. ');
});

test("tests get all variables of the shell except the settings, and don't read .env", () => {
  const shell = { ...complete, EXPO_PUBLIC_GATEWAY_UAT: 'set', EXPO_PUBLIC_SANDBOX: '', PORT: '4001' };
  expect(withoutSettings(shell)).toEqual({ NODE_ENV: 'production', PORT: '4001', EXPO_NO_DOTENV: '1' });
});
