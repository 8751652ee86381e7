// Measures the app and an empty app, built with the same tools, in a slowed browser. Then counts what the app does on the
// simulated phone: `npm run bench phone` does only this.
import { mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { findChromium, forTests, installPackages, run } from './setUp.mjs';

const EMPTY_APP = {
  'package.json': '{ "name": "empty", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "empty", "slug": "empty", "platforms": ["web"] } }',
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { Text } from 'react-native';
    registerRootComponent(() => <Text>Hello</Text>);`,
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    module.exports = { ...config, watchFolders: [${JSON.stringify(resolve('node_modules'))}] };`,
};

/** Prints only errors. */
const BUILDING = { env: forTests, stdio: ['ignore', 'ignore', 'inherit'] };

installPackages();
const build = (platform, ...options) => ['expo', 'export', '--platform', platform, ...options];

if (process.argv[2] !== 'phone') {
  const env = { ...forTests, CHROMIUM_PATH: await findChromium() };
  const empty = mkdtempSync(join(tmpdir(), 'empty-app-'));
  for (const [name, text] of Object.entries(EMPTY_APP)) writeFileSync(join(empty, name), text);
  symlinkSync(resolve('node_modules'), join(empty, 'node_modules'));

  console.log('Building the app and an empty one …');
  run('npx', build('web'), BUILDING);
  run('npx', build('web'), { ...BUILDING, cwd: empty });
  run('npx', ['tsx', 'scripts/bench/run.ts', join(empty, 'dist')], { env });
  rmSync(empty, { recursive: true });
}

console.log('\nBuilding the app for Android …');
run('npx', build('android', '--no-bytecode', '--no-minify'), BUILDING);
run('npx', ['tsx', 'scripts/bench/phone.ts'], { env: forTests });
