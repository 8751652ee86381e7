import { Hono } from 'hono';
import { personalisation } from './personalisation';
import { remoteConfig } from './remoteConfig';
import { shopfrontOf } from './visit';
import type { Room, Visit, World } from './world';

/** What the app waits for an answer to; whatever else it tells a service is only written down. */
const answers: Record<string, Record<string, (c: Visit, data: object) => unknown>> = {
  remoteConfig: { fetch: (c) => remoteConfig(shopfrontOf(c).origin) },
  personalisation,
};

/** The outside SDKs: the app tells them things in lists, and asks `<service>/<name>`. */
export const services = new Hono<Room>()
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
