// All checks that must pass before a change lands: types, lint, format, module tests, the bundles of all three platforms, the
// development server, and the app in a real browser and on simulated phones.
import { findChromium, forTests, installPackages, run } from './setUp.mjs';

const steps = {
  Types: ['tsc', '--noEmit'],
  Lint: ['eslint', '.', '--max-warnings', '0'],
  Format: ['prettier', '--check', '--log-level', 'warn', '.'],
  'Module tests': ['vitest', 'run'],
};

installPackages();
const env = { ...forTests, CHROMIUM_PATH: await findChromium() };

for (const [title, command] of Object.entries(steps)) {
  console.log(`\n${title}`);
  run('npx', command, { env });
}
console.log('\nBundles for Android, iOS and the browser');
run(process.execPath, ['scripts/bundles.mjs']);
console.log('\nThe development server');
run('npx', ['playwright', 'test', '--project', 'development'], { env });
console.log('\nThe app in a browser and on simulated phones');
run('npx', ['playwright', 'test', '--project', 'browser', 'phones'], { env });
