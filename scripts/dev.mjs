// Starts the app with live reload, and the sandbox.
import { spawn } from 'node:child_process';
import { installPackages, quiet } from './setUp.mjs';

installPackages();
const port = process.env.PORT ?? '4000';
const sandbox = `http://localhost:${port}`;
const addresses = { PORT: port, EXPO_PUBLIC_SANDBOX: sandbox, APP_ADDRESS: 'http://localhost:8081' };
// Live reload does not work where CI is set.
const { CI: _, ...env } = { ...quiet, ...addresses };
const running = [
  spawn('npx', ['tsx', 'watch', 'sandbox/server.ts'], { stdio: 'inherit', env }),
  spawn('npx', ['expo', 'start', '--web', '--port', '8081'], { stdio: 'inherit', env }),
];
for (const child of running) {
  child.on('exit', (code) => {
    for (const other of running) other.kill();
    process.exitCode ??= code ?? 0;
  });
}
