const { createHash } = require('node:crypto');
const { existsSync, readdirSync, readFileSync, statSync } = require('node:fs');
const { join, relative } = require('node:path');
const { settingsIn } = require('./checkSettings');

const begun = Date.now();

const isFile = (file) => existsSync(file) && statSync(file).isFile();
const hashOf = (file) => isFile(file) && createHash('md5').update(readFileSync(file)).digest('hex');
const filesIn = (folder) => readdirSync(folder, { recursive: true }).map((name) => join(folder, name));

/** Whether the file was written after the build had begun: the bundle may then contain the earlier text. */
function isInDoubt(file) {
  const { mtimeMs } = statSync(file);
  return begun < mtimeMs && mtimeMs < Date.now();
}

const recordOf = (platform) => `_expo/sources/${platform}.json`;

/**
 * Adds a file to a build that tells tests whether they can use the build. It has the hashes of the source files and the
 * names of the settings. A build for browsers gets it only together with the gallery, so that hosts never serve it.
 */
exports.recordSources = function recordSources(
  { dependencies, transformOptions: { platform } },
  { artifacts },
) {
  const isWeb = platform === 'web';
  if (!artifacts || (isWeb && !process.env.EXPO_PUBLIC_GALLERY)) return;
  const tools = ['app.json', 'babel.config.js', 'metro.config.js', ...filesIn('scripts/metro')];
  const hashes = [...dependencies.keys(), ...tools, ...(isWeb ? filesIn('public') : [])]
    .filter((file) => isFile(file) && !file.includes('.test.'))
    .map((file) => [relative('', file), !isInDoubt(file) && hashOf(file)]);
  const source = JSON.stringify({ settings: settingsIn(process.env), hashes: Object.fromEntries(hashes) });
  artifacts.push({ type: 'json', filename: recordOf(platform), originFilename: '', source, metadata: {} });
};

/** Why tests can't use the build in `dist`; undefined if they can. */
exports.faultOfBuild = function faultOfBuild(platform) {
  const record = `dist/${recordOf(platform)}`;
  const { settings, hashes } = isFile(record) ? JSON.parse(readFileSync(record, 'utf8')) : {};
  if (!hashes) return `dist holds no build ${platform === 'web' ? 'with the gallery' : `for ${platform}`}`;
  if (settings.length)
    return `dist was built with ${settings.join(', ')}, so tests could reach real services`;
  const changed = Object.keys(hashes).find((file) => hashOf(file) !== hashes[file]);
  return changed && `${changed} has changed since dist was built`;
};
