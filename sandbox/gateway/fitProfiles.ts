import { Hono } from 'hono';
import { bodyOf, refuse } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { signedInCustomer } from './customers';

/** By e-mail address. */
const profiles = remember(() => ({}) as Record<string, unknown>);

/** Customers can only access their own profile, which is identified by the e-mail address. */
function ownProfiles(c: RequestContext, email: unknown) {
  if (signedInCustomer(c).email !== email) refuse(401, 'This profile belongs to somebody else.', 'email');
  return profiles(c);
}

/** The customer's styles and sizes. */
export const fitProfiles = new Hono<SandboxEnv>()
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
