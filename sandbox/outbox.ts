import { Hono } from 'hono';
import type { Customer } from './gateway/customers';
import { hidden, shopfrontOf } from './visit';
import { page } from './webPages';
import type { Room, Visit } from './world';

const KINDS = {
  activation: {
    path: 'registrationpassword',
    title: { en: 'Confirm your e-mail address', ar: 'أكّد بريدك الإلكتروني' },
  },
  reset: { path: 'reset', title: { en: 'Choose a new password', ar: 'اختر كلمة مرور جديدة' } },
};

/** An e-mail of the shop. */
export interface Mail {
  to: string;
  customer: number;
  kind: keyof typeof KINDS;
  title: string;
  link: string;
  secret: string;
  /** A password is reset once. */
  isUsed?: boolean;
}

export function write(c: Visit, { id, email }: Customer, kind: Mail['kind']) {
  const { language, origin } = shopfrontOf(c);
  const { path, title } = KINDS[kind];
  const { outbox } = c.var.world;
  const secret = hidden(kind, outbox.length);
  const link = `${origin}/${language}/user/${path}/${id}/${Date.now()}/${secret}`;
  outbox.unshift({ to: email, customer: id, kind, title: title[language], link, secret });
}

/** The e-mail whose link has this secret. */
export const mailWith = (c: Visit, kind: Mail['kind'], secret: unknown) =>
  c.var.world.outbox.find((mail) => mail.kind === kind && mail.secret === secret);

/** What the shop has sent by e-mail. The links open the app. */
export const outbox = new Hono<Room>().get('/', (c) => {
  const mails = c.var.world.outbox.map(
    ({ to, title, link }) => `<li><a href="/?link=${encodeURIComponent(link)}">${title}</a><br>${to}</li>`,
  );
  const style = 'body{padding:16px}li{margin-bottom:16px}';
  const content = mails.length ? `<ul>${mails.join('')}</ul>` : '<p>No e-mails yet.</p>';
  return c.html(page('Outbox', 'auto', style, `<h1>Outbox</h1>${content}`));
});

/** The shop's web site, as far as the links in its e-mails lead there. */
export const mailedLinks = new Hono<Room>()
  .get('/:language/user/registrationpassword/:customer/:time/:secret', (c) => {
    const mail = mailWith(c, 'activation', c.req.param('secret'));
    const customer = c.var.world.customers.find(({ id }) => id === mail?.customer);
    if (!customer) return c.text('The shop has sent no such link.', 404);
    delete customer.isNew;
    return c.text('Your account is open.');
  })
  .get('/:language/user/logout', (c) => c.text('Signed out.'));
