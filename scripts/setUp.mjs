import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { withoutSettings } from './metro/checkSettings.js';

/** The environment for Expo's tools: with it they print less, and work without an account. */
export const quiet = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

/** The same for tests and measurements, which reach only the sandbox. */
export const forTests = withoutSettings(quiet);

export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', env: quiet, ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages of the lock file, unless they are installed already. */
export function installPackages() {
  const stamp = 'node_modules/.installed';
  const wanted = readFileSync('package-lock.json', 'utf8');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing the packages …');
  run('npm', ['ci', '--no-audit', '--no-fund']);
  writeFileSync(stamp, wanted);
}

function onPath(names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const found = names.map((name) => join(folder, name)).find(existsSync);
    if (found) return found;
  }
}

const chromiumOnPath = () =>
  onPath(['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']);

async function playwrightsOwn() {
  const { chromium } = await import('@playwright/test');
  const path = chromium.executablePath();
  return existsSync(path) ? path : undefined;
}

function stop(message) {
  console.error(message);
  process.exit(1);
}

/**
 * The Chromium for the browser tests: from the setting, the PATH or Playwright, otherwise installed now. Call it before
 * anything that takes long, because it ends the process if there is none.
 */
export async function findChromium() {
  const setting = process.env.CHROMIUM_PATH;
  if (setting) return existsSync(setting) ? setting : stop(`CHROMIUM_PATH names no file: ${setting}`);
  const present = chromiumOnPath() ?? (await playwrightsOwn());
  if (present) return present;

  console.log('Installing Chromium for the browser tests …');
  spawnSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  const downloaded = await playwrightsOwn();
  if (downloaded) return downloaded;

  if (onPath(['apt-get'])) {
    const asRoot = process.getuid?.() === 0 ? [] : ['sudo'];
    const [command, ...before] = [...asRoot, 'apt-get'];
    spawnSync(command, [...before, 'update'], { stdio: 'inherit' });
    spawnSync(command, [...before, 'install', '-y', 'chromium'], { stdio: 'inherit' });
  }
  return (
    chromiumOnPath() ?? stop('The browser tests need Chromium: install one, or name it with CHROMIUM_PATH.')
  );
}
