// Builds the bundles that the tests run into `dist`. `npm run bundles web` builds only that for browsers.
import { forTests, installPackages, run } from './setUp.mjs';

const [platform = 'all', ...options] = process.argv.slice(2);

installPackages();
// The browser tests include the gallery of all shared components.
const env = { ...forTests, EXPO_PUBLIC_GALLERY: '1' };
// The tests in `phone` run the JavaScript of the phones, and compile it with Hermes.
run('npx', ['expo', 'export', '--platform', platform, '--no-bytecode', ...options], { env });
