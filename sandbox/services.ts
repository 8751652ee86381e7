import { Hono } from 'hono';
import { remoteConfig } from './remoteConfig';
import type { Room, Visit } from './world';

/** What the app waits for; whatever else it tells a service is only written down. */
const answers: Record<string, (c: Visit, name: string, data: unknown) => unknown> = {
  remoteConfig: (c) => remoteConfig(new URL(c.req.url).origin),
};

/** The outside SDKs: the app tells them things in lists, and asks `<service>/<name>`. */
export const services = new Hono<Room>()
  .post('/', async (c) => {
    c.var.world.events.push(...(await c.req.json()));
    return c.body(null, 204);
  })
  .post('/:service/:name', async (c) => {
    const { service, name } = c.req.param();
    const data: unknown = await c.req.json();
    c.var.world.events.push({ service, name, data });
    return c.json(answers[service]?.(c, name, data) ?? {});
  });
