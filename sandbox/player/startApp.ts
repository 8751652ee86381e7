import { build } from 'esbuild';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { Script } from 'node:vm';

export type App = typeof import('./app');

const pathOf = (file: string) => fileURLToPath(new URL(file, import.meta.url));

const { outputFiles } = await build({
  entryPoints: [pathOf('app.ts')],
  bundle: true,
  write: false,
  format: 'cjs',
  platform: 'node',
  packages: 'external',
  resolveExtensions: ['.web.ts', '.web.tsx', '.ts', '.tsx'],
  alias: { 'react-native': 'react-native-web' },
  jsx: 'automatic',
  logLevel: 'error',
  plugins: [
    {
      // Encryption runs in other threads, for which the simulated clock doesn't wait.
      name: 'storage without encryption',
      setup({ onLoad }) {
        const resolveDir = pathOf('../../library/src/platform');
        onLoad({ filter: /protectedStorage\.web/ }, () => ({
          contents: `export { storage as protectedStorage } from './storage'`,
          resolveDir,
        }));
        onLoad({ filter: /cipher\.web/ }, () => ({
          contents: `export const encrypt = async (text) => text, decrypt = encrypt, randomUUID = () => crypto.randomUUID()`,
          resolveDir,
        }));
      },
    },
  ],
});
/** The globals that each page has for itself. */
const OWN = [
  'addEventListener',
  'fetch',
  'localStorage',
  'location',
  'navigator',
  'removeEventListener',
  'window',
];
const run = new Script(
  `(require, module, globalThis) => {
    const { ${OWN} } = globalThis;
    (() => {${outputFiles[0].text}\n})();
  }`,
  { filename: 'app.js' },
);
const require = createRequire(import.meta.url);

/**
 * Starts the app with fresh modules and its own globals, within two milliseconds. From earlier starts it has only what
 * they have stored on the device.
 */
export function startApp(own: object) {
  const module = { exports: {} };
  run.runInThisContext()(require, module, Object.assign(Object.create(globalThis), own));
  return module.exports as App;
}
