// Builds the bundles for the tests into `dist`. `npm run bundles web` builds only the one for browsers.
import { forTests, installPackages, run } from './setUp.mjs';

const [platform = 'all', ...options] = process.argv.slice(2);

installPackages();
// The build for browsers includes the gallery of all shared components, which the tests also open.
const env = { ...forTests, EXPO_PUBLIC_GALLERY: '1' };
// Without bytecode, because the tests in `phone` need the JavaScript: they run it, and compile it with Hermes themselves.
run('npx', ['expo', 'export', '--platform', platform, '--no-bytecode', ...options], { env });
