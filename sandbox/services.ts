import { Hono } from 'hono';
import { personalisation } from './personalisation';
import { remoteConfig } from './remoteConfig';
import { shopfrontOf } from './visit';
import type { SandboxEnv, RequestContext, World } from './world';

/** The SDK calls that the app awaits; others are only recorded. */
const answers: Record<string, Record<string, (c: RequestContext, data: object) => unknown>> = {
  remoteConfig: { fetch: (c) => remoteConfig(shopfrontOf(c).origin) },
  personalisation,
  reviewAnalytics: { getFingerPrint: () => 'sandbox-fingerprint' },
};

/** Simulates the SDK services. Events are posted in lists, and calls that need a response to `<service>/<name>`. */
export const services = new Hono<SandboxEnv>()
  .post('/', async (c) => {
    c.var.world.events.push(...(await c.req.json<World['events']>()));
    return c.body(null, 204);
  })
  .post('/:service/:name', async (c) => {
    const { service, name } = c.req.param();
    const data = await c.req.json<object>();
    c.var.world.events.push({ service, name, data });
    return c.json(answers[service]?.[name]?.(c, data) ?? {});
  });
