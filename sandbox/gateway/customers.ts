import { Hono } from 'hono';
import { bodyOf, hidden, refuse } from '../visit';
import type { Room, Visit } from '../world';

export interface Customer {
  id: number;
  email: string;
  password: string;
  firstname: string;
  lastname: string;
}

/** Whoever tries the app can sign in at once. */
export const firstCustomers = (): Customer[] => [
  { id: 1, email: 'layla@example.com', password: 'Sandbox1!', firstname: 'Layla', lastname: 'Haddad' },
];

export const customerByToken = ({ var: { world } }: Visit, token: string | undefined) =>
  world.customers.find(({ id }) => id === world.tokens[token ?? '']);

export const bearerOf = (c: Visit) => /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1];

export const refuseStranger = () => refuse(401, "The consumer isn't authorized to access %resources.");

/** The customer whose token the call carries; without one it ends here. */
export const signedInCustomer = (c: Visit) => customerByToken(c, bearerOf(c)) ?? refuseStranger();

export const customers = new Hono<Room>()
  .post('/integration/customer/token', async (c) => {
    const { username, password } = await bodyOf(c, 'username', 'password');
    const { world } = c.var;
    const customer = world.customers.find((one) => one.email === username && one.password === password);
    if (!customer) {
      refuse(401, 'The account sign-in was incorrect or your account is disabled temporarily.');
    }
    const token = hidden('token', Object.keys(world.tokens).length);
    world.tokens[token] = customer.id;
    return c.json(token);
  })
  .get('/customers/me', (c) => {
    const { password: _, ...customer } = signedInCustomer(c);
    return c.json({ ...customer, addresses: [], custom_attributes: [] });
  })
  .post('/customers/isEmailAvailable', async (c) => {
    const { customerEmail } = await bodyOf(c, 'customerEmail');
    return c.json(!c.var.world.customers.some(({ email }) => email === customerEmail));
  });
