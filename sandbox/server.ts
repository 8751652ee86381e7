import { serve } from '@hono/node-server';
import { createSandbox } from './app';

const port = Number(process.env.PORT ?? 4000);
/** Listens on localhost only, unless `HOST` is set, as for a phone. */
const hostname = process.env.HOST ?? '127.0.0.1';

serve({ fetch: createSandbox().fetch, port, hostname }, () => {
  console.log(`Mirel and its outside world: http://localhost:${port}`);
});
