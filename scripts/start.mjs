// Installs the packages, builds the browser app, and serves it and the sandbox on one port.
import { installPackages, run } from './setUp.mjs';

installPackages();
console.log('Building the app for the browser (about half a minute) …');
run('npx', ['expo', 'export', '--platform', 'web']);
run('npx', ['tsx', 'sandbox/server.ts']);
