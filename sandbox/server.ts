import { serve } from '@hono/node-server';
import { createSandbox } from './app';

serve({ fetch: createSandbox().fetch, port: Number(process.env.PORT ?? 4000) }, ({ port }) => {
  console.log(`Mirel and its outside world: http://localhost:${port}`);
});
