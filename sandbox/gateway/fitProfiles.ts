import { Hono } from 'hono';
import { bodyOf, refuse } from '../visit';
import type { Room, Visit } from '../world';
import { signedInCustomer } from './customers';

/** Customers see only their own profile, which goes by the e-mail address. */
function ownProfiles(c: Visit, email: unknown) {
  if (signedInCustomer(c).email !== email) refuse(401, 'This profile belongs to somebody else.', 'email');
  return c.var.world.fitProfiles;
}

/** The styles and sizes that suit a customer. */
export const fitProfiles = new Hono<Room>()
  .post('/bra-styles', async (c) => {
    const profile = await bodyOf(c, 'email', 'size', 'styles');
    ownProfiles(c, profile.email)[`${profile.email}`] = profile;
    return c.json({ status: true });
  })
  .get('/bra-styles/:email', (c) => {
    const email = c.req.param('email');
    return c.json(ownProfiles(c, email)[email] ?? {});
  })
  .delete('/bra-styles/:email', (c) => {
    const email = c.req.param('email');
    delete ownProfiles(c, email)[email];
    return c.json({ status: true });
  });
