import { Hono } from 'hono';
import { remoteConfig } from './remoteConfig';
import type { Room, Visit } from './world';

/** What the app waits for; whatever else it tells a service is only written down. */
const answers: Record<string, (c: Visit, name: string, data: unknown) => unknown> = {
  remoteConfig: (c) => remoteConfig(new URL(c.req.url).origin),
};

/** The outside SDKs: the app sends `<service>/<name>` with its data. */
export const services = new Hono<Room>().post('/:service/:name', async (c) => {
  const { service, name } = c.req.param();
  const text = await c.req.text();
  const data: unknown = text ? JSON.parse(text) : undefined;
  c.var.world.events.push({ service, name, data });
  return c.json(answers[service]?.(c, name, data) ?? {});
});
