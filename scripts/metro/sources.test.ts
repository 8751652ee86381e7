import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const { faultOfBuild, recordSources } = createRequire(import.meta.url)('./sources');

const outOfDate = 'App.tsx has changed since dist was built';
const home = process.cwd();
let folder: string;

/** `age` in seconds. */
function write(file: string, text: string, age = 3600) {
  writeFileSync(file, text);
  const time = Date.now() / 1000 - age;
  utimesSync(file, time, time);
}

function build(platform: string) {
  const graph = { dependencies: new Map([[resolve('App.tsx'), {}]]), transformOptions: { platform } };
  const artifacts: { filename: string; source: string }[] = [];
  recordSources(graph, { artifacts });
  for (const { filename, source } of artifacts) writeFileSync(join('dist', filename), source);
}

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'sources-'));
  process.chdir(folder);
  for (const name of ['dist/_expo/sources', 'public', 'scripts/metro']) mkdirSync(name, { recursive: true });
  for (const name of ['App.tsx', 'App.test.tsx', 'public/index.html']) write(name, 'before');
});
afterEach(() => {
  vi.unstubAllEnvs();
  process.chdir(home);
  rmSync(folder, { recursive: true });
});

test.each([
  ['up to date after a file was written again without a change', 'App.tsx', 'before', undefined],
  ['out of date after a file of the app has changed', 'App.tsx', 'after', outOfDate],
  ['up to date after a test has changed', 'App.test.tsx', 'after', undefined],
  ['up to date after a file for browsers has changed', 'public/index.html', 'after', undefined],
])('a build for phones is %s', (_, file, text, fault) => {
  build('android');
  write(file, text, 0);
  expect(faultOfBuild('android')).toBe(fault);
});

test('a build counts as out of date if a source was written after the build had begun', async () => {
  write('App.tsx', 'after', 0);
  await new Promise((resolve) => setTimeout(resolve, 5));
  build('android');
  expect(faultOfBuild('android')).toBe(outOfDate);
});

test('tests refuse a build for browsers without the gallery', () => {
  vi.stubEnv('EXPO_PUBLIC_GALLERY', undefined);
  build('web');
  expect(faultOfBuild('web')).toBe('dist holds no build with the gallery');
});

test.each([
  ['web', 'EXPO_PUBLIC_GATEWAY_PROD'],
  ['android', 'EXPO_PUBLIC_SERVICES'],
  ['ios', 'EXPO_PUBLIC_GATEWAY_UAT'],
])('tests refuse a build for %s that was made with the setting %s', (platform, setting) => {
  vi.stubEnv('EXPO_PUBLIC_GALLERY', '1');
  vi.stubEnv(setting, 'https://shop.example/');
  build(platform);
  expect(faultOfBuild(platform)).toBe(`dist was built with ${setting}, so tests could reach real services`);
});
