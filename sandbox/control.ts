import { isIP } from 'node:net';
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { appointmentStateOf } from './appointments/diary';
import { cartControls } from './bags';
import { endSessions } from './gateway/customers';
import { emptyWishlists } from './gateway/favourites';
import { ordersOf } from './gateway/orderHistory';
import { outbox } from './outbox';
import { paymentStateOf } from './paymentPages';
import { approveReviews } from './reviews/posts';
import { refuse } from './visit';
import { createWorld, type Fault, type SandboxEnv } from './world';

const thisMachine = ['localhost', '127.0.0.1', '[::1]'];

/**
 * The recorded requests contain what shoppers typed, so pages of other web sites can't read them. The host check prevents
 * DNS rebinding: only "localhost" and IP addresses are accepted.
 */
const ownPagesOnly = createMiddleware<SandboxEnv>(async (c, next) => {
  const { hostname } = new URL(c.req.url);
  const origin = c.req.header('origin');
  const isAddress = hostname === 'localhost' || isIP(hostname.replace(/[[\]]/g, '')) > 0;
  const isOwn =
    !origin || (URL.canParse(origin) && [...thisMachine, hostname].includes(new URL(origin).hostname));
  if (!isAddress || !isOwn) refuse(403, 'Only pages of this machine may ask.');
  await next();
});

/**
 * Refuses requests from other machines, unless `OPEN_CONTROL` is set: if a phone can reach the sandbox, the rest of the
 * network can, too.
 */
const ownRequestsOnly = createMiddleware<SandboxEnv>(async (c, next) => {
  const { remoteAddress, localAddress } = c.env?.incoming?.socket ?? {};
  // A connection within this machine has the same address at both ends.
  if (remoteAddress !== localAddress && !process.env.OPEN_CONTROL) {
    refuse(403, 'Only this machine may ask, unless OPEN_CONTROL is set.');
  }
  await next();
});

/** The endpoints for tests and developers to control and inspect the sandbox. */
export const control = new Hono<SandboxEnv>()
  .use(ownRequestsOnly, ownPagesOnly)
  .route('/carts', cartControls)
  .route('/outbox', outbox)
  /** All orders since the start. */
  .get('/orders', (c) => {
    const { startedAt } = c.var.world;
    return c.json(ordersOf(c).filter(({ placedAt }) => placedAt >= startedAt));
  })
  /** All booked appointments. */
  .get('/appointments', (c) => c.json(appointmentStateOf(c).booked))
  /** The money that was taken on payment pages. */
  .get('/payments', (c) => c.json([...paymentStateOf(c).taken.values()]))
  .get('/requests', (c) => c.json(c.var.world.requests))
  .delete('/requests', (c) => {
    c.var.world.requests = [];
    return c.body(null, 204);
  })
  .get('/differences', (c) => c.json(c.var.world.differences))
  .get('/events', (c) => c.json(c.var.world.events))
  .delete('/events', (c) => {
    c.var.world.events = [];
    return c.body(null, 204);
  })
  .get('/faults', (c) => c.json(c.var.world.faults))
  .post('/faults', async (c) => {
    const fault = await c.req.json<Fault>();
    new RegExp(fault.path); // an invalid expression fails here, not at each later request
    c.var.world.faults.push(fault);
    return c.body(null, 204);
  })
  .delete('/faults', (c) => {
    c.var.world.faults = [];
    return c.body(null, 204);
  })
  .delete('/sessions', (c) => {
    endSessions(c);
    return c.body(null, 204);
  })
  .delete('/favourites', (c) => {
    emptyWishlists(c);
    return c.body(null, 204);
  })
  /** Approves all reviews and comments that shoppers have posted. */
  .post('/reviews', (c) => {
    approveReviews(c);
    return c.body(null, 204);
  })
  .post('/reset', (c) => {
    Object.assign(c.var.world, createWorld());
    return c.body(null, 204);
  });

/** Records each request with its status. */
export const recorder = createMiddleware<SandboxEnv>(async (c, next) => {
  const { pathname, searchParams } = new URL(c.req.url);
  const record = {
    method: c.req.method,
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers: c.req.header(),
    body: await readBody(c.req.raw),
    status: undefined as number | undefined,
  };
  c.var.world.requests.push(record);
  c.set('record', record);
  await next();
  record.status = c.res.status;
});

async function readBody(request: Request) {
  if (!request.body) return undefined;
  const text = await request.clone().text();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text || undefined;
  }
}

/** Applies the first fault that matches this request. */
export const faults = createMiddleware<SandboxEnv>(async (c, next) => {
  if (!c.var.world.faults.length) return next();
  const { pathname, search } = new URL(c.req.url);
  const requestBody = await c.req.raw.clone().text();
  const fault = c.var.world.faults.find(
    ({ path, method, sent = '', times }) =>
      times !== 0 &&
      (!method || method === c.req.method) &&
      new RegExp(path).test(pathname + search) &&
      new RegExp(sent).test(requestBody),
  );
  if (!fault) return next();
  if (fault.times) fault.times -= 1;
  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
  if (fault.status === undefined && fault.body === undefined) return next();
  if (fault.isLate) await next();
  if (fault.status === 0) c.env.incoming?.socket.destroy();
  const { body = {} } = fault;
  const status = fault.status || 200;
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const answer = new Response(status === 204 ? null : text, {
    status,
    headers: { 'Content-Type': 'application/json' },
  });
  if (!fault.isLate) return answer;
  c.res = undefined; // Otherwise the headers of the dropped response are merged into this one.
  c.res = answer;
});
