// All checks that must pass before a change lands: types, lint, module tests, the bundles of
// all three platforms, and the app in a real browser and on simulated phones.
import { findChromium, installPackages, quiet, run } from './setUp.mjs';

const steps = {
  Types: ['tsc', '--noEmit'],
  Lint: ['eslint', '.', '--max-warnings', '0'],
  Format: ['prettier', '--check', '--log-level', 'warn', '.'],
  'Module tests': ['vitest', 'run'],
  // The tests in `phone` run the JavaScript of the phones, and compile it with Hermes.
  'Bundles for Android, iOS and the browser': ['expo', 'export', '--platform', 'all', '--no-bytecode'],
};

installPackages();
// The browser tests include the gallery of all shared components.
const env = { ...quiet, EXPO_PUBLIC_GALLERY: '1', CHROMIUM_PATH: await findChromium() };

for (const [title, command] of Object.entries(steps)) {
  console.log(`\n${title}`);
  run('npx', command, { env });
}
console.log('\nThe development server');
run('npx', ['playwright', 'test', '--project', 'development'], { env });
console.log('\nThe app in a browser and on simulated phones');
run('npx', ['playwright', 'test', '--project', 'browser', 'phones'], { env });
