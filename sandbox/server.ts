import { serve } from '@hono/node-server';
import { createSandbox } from './app';

const port = Number(process.env.PORT ?? 4000);
/** Only this machine can reach the sandbox, unless `HOST` is set: phones need "0.0.0.0". */
const hostname = process.env.HOST ?? '127.0.0.1';

serve({ fetch: createSandbox().fetch, port, hostname }, () => {
  console.log(`Mirel and its outside world: http://localhost:${port}`);
});
