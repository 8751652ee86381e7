import { Hono } from 'hono';
import { linkInApp } from '../content/links';
import { onboarding } from '../content/onboarding';
import { pageRecord } from '../content/pages';
import { simplePage, simplePageInBlocks } from '../content/simplePages';
import { refuse, shopfrontOf } from '../visit';
import type { SandboxEnv } from '../world';

export const content = new Hono<SandboxEnv>()
  .get('/page/advanced', (c) => {
    const slug = c.req.query('page') ?? c.req.query('url') ?? '';
    const front = shopfrontOf(c);
    return c.json(simplePageInBlocks(slug, front) ?? pageRecord(slug, front));
  })
  .get('/page/simple', (c) =>
    c.json(
      simplePage(c.req.query('url') ?? '', shopfrontOf(c)) ?? refuse(404, 'The page does not exist.', 'url'),
    ),
  )
  .get('/deeplink', (c) =>
    c.json({ deeplink: linkInApp(c.req.query('url') ?? '') ?? refuse(404, 'No such address.', 'url') }),
  )
  /** The base URL of the appointment service. */
  .get('/utility/url', (c) => c.json({ appointment_url: `${shopfrontOf(c).origin}/bookings` }))
  .get('/getonboarding', (c) => c.json(onboarding(shopfrontOf(c))));
