import { Hono } from 'hono';
import { bodyOf, hidden, refuse } from '../visit';
import type { Room, Visit } from '../world';

export interface Customer {
  id: number;
  email: string;
  password: string;
  firstname: string;
  lastname: string;
  /** Has not followed the link in the e-mail that confirms the account. */
  isNew?: boolean;
  addresses: Address[];
  custom_attributes: Attribute[];
}

interface Attribute {
  attribute_code: string;
  value?: unknown;
}

interface Address {
  id: number;
  default_shipping?: boolean;
  default_billing?: boolean;
  [field: string]: unknown;
}

/** Whoever tries the app can sign in at once. */
export const firstCustomers = (): Customer[] => [
  {
    id: 1,
    email: 'layla@example.com',
    password: 'Sandbox1!',
    firstname: 'Layla',
    lastname: 'Haddad',
    addresses: [],
    custom_attributes: [],
  },
];

export const customerByToken = ({ var: { world } }: Visit, token: string | undefined) =>
  world.customers.find(({ id }) => id === world.tokens[token ?? '']);

export const bearerOf = (c: Visit) => /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1];

export const refuseStranger = () => refuse(401, "The consumer isn't authorized to access %resources.");

/** The customer whose token the call carries; without one it ends here. */
export const signedInCustomer = (c: Visit) => customerByToken(c, bearerOf(c)) ?? refuseStranger();

const recordOf = ({ password: _, isNew: _new, ...customer }: Customer) => customer;

/** New addresses get an id, those that are missing go, and only the last default one is it. */
function keepAddresses(c: Visit, customer: Customer, sent: Partial<Address>[]) {
  const theirs = customer.addresses.map(({ id }) => id);
  if (sent.some(({ id }) => id && !theirs.includes(id))) refuse(404, 'No such address.', 'addressId');
  const addresses = sent.map((address) => ({
    ...address,
    id: address.id || c.var.world.nextAddress++,
    customer_id: customer.id,
  }));
  for (const mark of ['default_shipping', 'default_billing'] as const) {
    const chosen = addresses.findLast((address) => address[mark]);
    for (const address of addresses) if (address !== chosen) delete address[mark];
  }
  customer.addresses = addresses;
}

/** An attribute that the app leaves out stays as it was. */
function mergeAttributes(customer: Customer, sent: Attribute[]) {
  const byCode = new Map([...customer.custom_attributes, ...sent].map((one) => [one.attribute_code, one]));
  customer.custom_attributes = [...byCode.values()];
}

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
  // It doesn't tell whose account there is.
  .get('/user/get-status/:email', (c) => {
    const customer = c.var.world.customers.find(({ email }) => email === c.req.param('email'));
    return c.json({ status: !customer?.isNew });
  })
  .get('/customers/me', (c) => c.json(recordOf(signedInCustomer(c))))
  .put('/customers/me', async (c) => {
    const customer = signedInCustomer(c);
    const sent = (await bodyOf(c, 'customer')).customer as Partial<Customer>;
    const { email, firstname, lastname } = sent;
    if (!email || !firstname || !lastname) refuse(400, 'E-mail address and full name are required.');
    Object.assign(customer, { email, firstname, lastname });
    keepAddresses(c, customer, sent.addresses ?? []);
    mergeAttributes(customer, sent.custom_attributes ?? []);
    return c.json(recordOf(customer));
  })
  .delete('/addresses/:address', (c) => {
    const customer = signedInCustomer(c);
    const left = customer.addresses.filter(({ id }) => id !== Number(c.req.param('address')));
    if (left.length === customer.addresses.length) refuse(404, 'No such address.', 'addressId');
    customer.addresses = left;
    return c.json(true);
  })
  .post('/customers/isEmailAvailable', async (c) => {
    const { customerEmail } = await bodyOf(c, 'customerEmail');
    return c.json(!c.var.world.customers.some(({ email }) => email === customerEmail));
  });
