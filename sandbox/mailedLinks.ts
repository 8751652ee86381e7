import { Hono } from 'hono';
import { customersOf } from './gateway/customers';
import { mailWith } from './outbox';
import type { SandboxEnv } from './world';

/**
 * The pages of the web shop that the app requests to confirm a new account. The link of the e-mail also signs the shopper
 * in there, so the app then requests the sign-out.
 */
export const mailedLinks = new Hono<SandboxEnv>()
  .get('/:language/user/registrationpassword/:customer/:time/:secret', (c) => {
    const mail = mailWith(c, 'activation', c.req.param('secret'));
    const customer = customersOf(c).find(({ id }) => id === mail?.customer);
    if (!customer?.isNew) return c.text('The shop has sent no such link, or it was used before.', 404);
    delete customer.isNew;
    return c.text('Your account is open.');
  })
  .get('/:language/user/logout', (c) => c.text('Signed out.'));
