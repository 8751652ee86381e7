import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expo } from '../app.json';
import { withoutSettings } from './metro/checkSettings';

/** What `npx expo prebuild` writes. */
const written = ['android', 'ios', 'package.json', '.expo'];

/** Parts of the Android project that `npx expo prebuild` makes, here in a folder of its own. */
export function androidProject() {
  const folder = mkdtempSync(join(tmpdir(), 'prebuild-'));
  try {
    for (const name of readdirSync('.'))
      if (!written.includes(name)) symlinkSync(resolve(name), join(folder, name));
    copyFileSync('package.json', join(folder, 'package.json'));
    const command = ['node_modules/expo/bin/cli', 'prebuild', '--no-install', '--platform', 'android'];
    const env = { ...withoutSettings(process.env), EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
    execFileSync(process.execPath, command, { cwd: folder, env, stdio: 'pipe' });
    const read = (file: string) => readFileSync(join(folder, 'android/app/src/main', file), 'utf8');
    const code = `java/${expo.android.package.replaceAll('.', '/')}`;
    return {
      activity: read(`${code}/MainActivity.kt`),
      application: read(`${code}/MainApplication.kt`),
      drawables: read('res/values/drawables.xml'),
      colours: read('res/values/colors.xml'),
      /** The configuration changes after which Android keeps the activity, and doesn't create it again. */
      configChanges: /configChanges="([^"]*)"/.exec(read('AndroidManifest.xml'))![1].split('|'),
    };
  } finally {
    rmSync(folder, { recursive: true });
  }
}
