// Measures the app in the browser of a slow phone, beside an empty app built with the same tools.
import { mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { findChromium, installPackages, quiet, run } from './setUp.mjs';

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
const QUIET = ['ignore', 'ignore', 'inherit'];

installPackages();
const empty = mkdtempSync(join(tmpdir(), 'empty-app-'));
for (const [name, text] of Object.entries(EMPTY_APP)) writeFileSync(join(empty, name), text);
symlinkSync(resolve('node_modules'), join(empty, 'node_modules'));

console.log('Building the app and an empty one …');
const build = ['expo', 'export', '--platform', 'web'];
run('npx', build, { stdio: QUIET });
run('npx', build, { stdio: QUIET, cwd: empty });
run('npx', ['tsx', 'scripts/bench/run.ts', join(empty, 'dist')], {
  env: { ...quiet, CHROMIUM_PATH: await findChromium() },
});
rmSync(empty, { recursive: true });
