import { Hono } from 'hono';
import { privateAddressOf, proofsOf, type Account } from '../identity';
import { mailWith, sendMail } from '../outbox';
import { keepSecret } from '../secrets';
import { bodyOf, secretId, refuse, shopfrontOf } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { isLoyaltyAttribute, loyaltyAttributes } from './loyaltyMembers';

export interface Customer {
  id: number;
  email: string;
  /** The newest first. None of the last four may be used again. */
  passwords: string[];
  firstname: string;
  lastname: string;
  /** The account is not yet confirmed by the link in the e-mail. */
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

/** The accounts that exist at the start. */
const firstCustomers = (): Customer[] =>
  ['Layla Haddad', 'Omar Saleh', 'Yusuf Nasser', 'Nadia Al-Karam'].map((name, index) => {
    const [firstname, lastname] = name.split(' ');
    return {
      id: index + 1,
      email: `${firstname.toLowerCase()}@example.com`,
      passwords: ['Sandbox1!'],
      firstname,
      lastname,
      addresses: [],
      custom_attributes: [],
    };
  });

const accounts = remember(() => ({
  all: firstCustomers(),
  /** Customer ids by the tokens of running sessions. */
  tokens: {} as Record<string, number>,
  nextAddress: 1,
}));

export const customersOf = (c: RequestContext) => accounts(c).all;

export function customerByToken(c: RequestContext, token = '') {
  const { all, tokens } = accounts(c);
  return all.find(({ id }) => id === tokens[token]);
}

export const bearerOf = (c: RequestContext) => /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1];

export const refuseStranger = () => refuse(401, "The consumer isn't authorized to access %resources.");

/** The customer whose token the request has. Requests without a valid token are refused. */
export const signedInCustomer = (c: RequestContext) => customerByToken(c, bearerOf(c)) ?? refuseStranger();

const texts = {
  wrongPassword: {
    en: "The password doesn't match this account. Verify the password and try again.",
    ar: 'كلمة المرور غير صحيحة. تحقق منها وحاول مرة أخرى.',
  },
  usedLink: {
    en: 'You have tried to use a one-time link that has been used.',
    ar: 'لقد حاولت استخدام رابط لمرة واحدة سبق استخدامه.',
  },
};

const recordOf = (c: RequestContext, { passwords: _, isNew: _new, ...customer }: Customer) => ({
  ...customer,
  custom_attributes: [...customer.custom_attributes, ...loyaltyAttributes(c, customer)],
});

/**
 * Replaces the customer's addresses. New ones get an id. If several are marked as default, only the last of them stays the
 * default.
 */
function keepAddresses(c: RequestContext, customer: Customer, sent: Partial<Address>[]) {
  const theirs = customer.addresses.map(({ id }) => id);
  if (sent.some(({ id }) => id && !theirs.includes(id))) refuse(404, 'No such address.', 'addressId');
  const addresses = sent.map((address) => ({
    ...address,
    id: address.id || accounts(c).nextAddress++,
    customer_id: customer.id,
  }));
  for (const mark of ['default_shipping', 'default_billing'] as const) {
    const chosen = addresses.findLast((address) => address[mark]);
    for (const address of addresses) if (address !== chosen) delete address[mark];
  }
  customer.addresses = addresses;
}

/** An attribute that the app leaves out is unchanged. */
function mergeAttributes(customer: Customer, sent: Attribute[]) {
  const changed = sent.filter(({ attribute_code }) => !isLoyaltyAttribute(attribute_code));
  const byCode = new Map([...customer.custom_attributes, ...changed].map((one) => [one.attribute_code, one]));
  customer.custom_attributes = [...byCode.values()];
}

function newSession(c: RequestContext, { id }: Customer) {
  const { tokens } = accounts(c);
  const token = keepSecret(c, secretId('token', Object.keys(tokens).length));
  tokens[token] = id;
  return token;
}

/** Ends the sessions of one customer, or of all. */
export function endSessions(c: RequestContext, customer?: Customer) {
  const { tokens } = accounts(c);
  for (const [token, id] of Object.entries(tokens)) if (!customer || id === customer.id) tokens[token] = 0;
}

function addCustomer(c: RequestContext, email: string, name: Pick<Account, 'firstName' | 'lastName'>) {
  const all = customersOf(c);
  const customer: Customer = {
    id: all.length + 1,
    email,
    passwords: [],
    firstname: name.firstName,
    lastname: name.lastName,
    addresses: [],
    custom_attributes: [],
  };
  all.push(customer);
  return customer;
}

export const customerByEmail = (c: RequestContext, email: unknown) =>
  customersOf(c).find((customer) => customer.email === email);

const customerInBody = async (c: RequestContext) =>
  customerByEmail(c, (await bodyOf(c, 'customerEmail')).customerEmail);

const isSafe = (password: string) =>
  password.length >= 8 && [/[a-z]/i, /\d/, /[^a-z\d]/i].every((kind) => kind.test(password));

/** Changes the password and ends the customer's sessions. Returns false for one of the last four passwords. */
function renewPassword(c: RequestContext, customer: Customer, password: string) {
  if (customer.passwords.includes(password)) return false;
  customer.passwords = [password, ...customer.passwords].slice(0, 4);
  endSessions(c, customer);
  return true;
}

export const customers = new Hono<SandboxEnv>()
  .post('/integration/customer/token', async (c) => {
    const { username, password } = await bodyOf(c, 'username', 'password');
    const customer = customerByEmail(c, username);
    if (!customer || customer.passwords[0] !== password) {
      refuse(401, 'The account sign-in was incorrect or your account is disabled temporarily.');
    }
    return c.json(newSession(c, customer));
  })
  // The response doesn't reveal whether the account exists.
  .get('/user/get-status/:email', (c) => {
    const customer = customerByEmail(c, c.req.param('email'));
    return c.json({ status: !customer?.isNew });
  })
  .get('/customers/me', (c) => c.json(recordOf(c, signedInCustomer(c))))
  .put('/customers/me', async (c) => {
    const customer = signedInCustomer(c);
    const sent = (await bodyOf(c, 'customer')).customer as Partial<Customer>;
    const { email, firstname, lastname } = sent;
    if (!email || !firstname || !lastname) refuse(400, 'E-mail address and full name are required.');
    Object.assign(customer, { email, firstname, lastname });
    keepAddresses(c, customer, sent.addresses ?? []);
    mergeAttributes(customer, sent.custom_attributes ?? []);
    return c.json(recordOf(c, customer));
  })
  .put('/customers/me/password/:customer', async (c) => {
    const customer = signedInCustomer(c);
    if (customer.id !== Number(c.req.param('customer'))) refuseStranger();
    const { currentPassword, newPassword } = await bodyOf(c, 'currentPassword', 'newPassword');
    // The same status as after the end of the session.
    if (currentPassword !== customer.passwords[0]) {
      refuse(401, texts.wrongPassword[shopfrontOf(c).language]);
    }
    return c.json(renewPassword(c, customer, `${newPassword}`));
  })
  .post('/user/forgot-password-email', async (c) => {
    const customer = customerByEmail(c, (await bodyOf(c, 'email')).email);
    if (customer) sendMail(c, customer, 'reset');
    return c.json({ success: !!customer });
  })
  // Refusals have the status 200, too.
  .post('/user/reset-password', async (c) => {
    const sent = await bodyOf(c, 'user_id', 'timestamp', 'reset_token', 'new_password');
    const mail = mailWith(c, 'reset', sent.reset_token);
    const customer = customersOf(c).find(({ id }) => id === mail?.customer && `${id}` === sent.user_id);
    if (!mail || mail.isUsed || !customer) {
      return c.json({ success: false, message: texts.usedLink[shopfrontOf(c).language] });
    }
    if (!renewPassword(c, customer, `${sent.new_password}`)) {
      const reused = 'Password has been reused too many times. Choose a different password.';
      return c.json({ success: false, errors: [reused], message: 'The password was not changed.' });
    }
    mail.isUsed = true;
    return c.json({ success: true });
  })
  .delete('/addresses/:address', (c) => {
    const customer = signedInCustomer(c);
    const left = customer.addresses.filter(({ id }) => id !== Number(c.req.param('address')));
    if (left.length === customer.addresses.length) refuse(404, 'No such address.', 'addressId');
    customer.addresses = left;
    return c.json(true);
  })
  // Social sign-in: an unknown shopper gets an account, which is confirmed at once.
  .post('/integration/customer/Agrregator/bySocialDetail', async (c) => {
    const sent = await bodyOf<'email' | 'firstName' | 'lastName' | 'type' | 'token'>(c, 'type', 'token');
    const proof = proofsOf(c).known[`${sent.token}`];
    if (proof?.service !== sent.type) refuse(400, 'The proof of identity is not valid.', 'token');
    const { user, email = privateAddressOf(user) } = proof.account;
    const known = customerByEmail(c, email);
    if (!known && !(sent.email && sent.firstName))
      refuse(400, 'A new account needs an e-mail address and a name.');
    const customer = known ?? addCustomer(c, email, proof.account);
    return c.json({ ...recordOf(c, customer), usertoken: newSession(c, customer) });
  })
  .post('/customers/isEmailAvailable', async (c) => c.json(!(await customerInBody(c))))
  .post('/customers/isCustomerExist', async (c) => c.json(!!(await customerInBody(c))))
  .post('/customers', async (c) => {
    const sent = await bodyOf(c, 'customer', 'password');
    const { email, firstname, lastname, custom_attributes = [] } = sent.customer as Partial<Customer>;
    const password = `${sent.password}`;
    if (!firstname || !lastname) refuse(400, 'The full name is required.');
    if (!email || !/^[\w.+']+@[\w.]+$/.test(email)) refuse(400, 'This is no e-mail address.');
    if (customerByEmail(c, email)) refuse(400, 'A customer with the same email address already exists.');
    if (!isSafe(password)) refuse(400, 'The password needs at least 8 characters of three kinds.');
    const customer = addCustomer(c, email, { firstName: firstname, lastName: lastname });
    Object.assign(customer, { passwords: [password], isNew: true, custom_attributes });
    sendMail(c, customer, 'activation');
    return c.json(recordOf(c, customer));
  });
