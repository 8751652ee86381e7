import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { expect, test as base } from '../e2e/app';
import { withoutSettings } from './metro/checkSettings';

async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  await once(server, 'close');
  return port;
}

const test = base.extend<{ development: string }>({
  /** The address of a development server. */
  development: async ({}, provide) => {
    const port = await freePort();
    // With `CI` the server doesn't watch the files.
    const settings = { NODE_ENV: 'development', CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' } as const;
    const command = ['node_modules/expo/bin/cli', 'start', '--port', `${port}`];
    const options = { env: { ...withoutSettings(process.env), ...settings }, stdio: 'inherit' } as const;
    const server: ChildProcess = spawn(process.execPath, command, options);
    const ended = once(server, 'exit');
    await provide(`http://localhost:${port}`);
    server.kill();
    await ended;
  },
});

test('the development server shows a new shopper the first screen', async ({
  page,
  development,
  address,
}) => {
  test.slow(); // It makes the bundle first.
  // The app sends its requests to the development server. They are passed on to the sandbox.
  await page.route(
    ({ pathname }) => /^\/(services|gateway)\b/.test(pathname),
    (route) => route.continue({ url: route.request().url().replace(development, address) }),
  );
  await expect(() => page.goto(development)).toPass();
  await expect(page.getByRole('radio', { name: 'Kuwait' })).toBeVisible({ timeout: 300_000 });
});
