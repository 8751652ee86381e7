import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Environment variables that make the Expo tools quiet and work without an account. */
export const quiet = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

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

/** The Chromium for the browser tests: from the setting, the PATH or Playwright, otherwise installed now. */
export async function findChromium() {
  const setting = process.env.CHROMIUM_PATH;
  if (setting) {
    if (!existsSync(setting)) throw new Error(`CHROMIUM_PATH names no file: ${setting}`);
    return setting;
  }
  const present = chromiumOnPath() ?? (await playwrightsOwn());
  if (present) return present;

  console.log('Installing Chromium for the browser tests …');
  spawnSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  const downloaded = await playwrightsOwn();
  if (downloaded) return downloaded;

  if (onPath(['apt-get'])) {
    const asRoot = process.getuid?.() === 0 ? [] : ['sudo'];
    const [command, ...before] = [...asRoot, 'apt-get'];
    execFileSync(command, [...before, 'update'], { stdio: 'inherit' });
    execFileSync(command, [...before, 'install', '-y', 'chromium'], { stdio: 'inherit' });
  }
  const installed = chromiumOnPath();
  if (!installed) {
    throw new Error('The browser tests need Chromium: install one, or name it with CHROMIUM_PATH.');
  }
  return installed;
}
