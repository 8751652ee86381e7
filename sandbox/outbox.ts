import { Hono } from 'hono';
import { hidden, shopfrontOf } from './visit';
import { page } from './webPages';
import { remember, type SandboxEnv, type Visit } from './world';

const KINDS = {
  activation: {
    path: 'registrationpassword',
    title: { en: 'Confirm your e-mail address', ar: 'أكّد بريدك الإلكتروني' },
  },
  reset: { path: 'reset', title: { en: 'Choose a new password', ar: 'اختر كلمة مرور جديدة' } },
};

/** An e-mail sent by the shop. */
export interface Mail {
  to: string;
  customer: number;
  kind: keyof typeof KINDS;
  title: string;
  link: string;
  secret: string;
  /** A link to reset a password works once. */
  isUsed?: boolean;
}

const mailsOf = remember(() => [] as Mail[]);

export function write(c: Visit, { id, email }: { id: number; email: string }, kind: Mail['kind']) {
  const { language, origin } = shopfrontOf(c);
  const { path, title } = KINDS[kind];
  const mails = mailsOf(c);
  const secret = hidden(kind, mails.length);
  const link = `${origin}/${language}/user/${path}/${id}/${Date.now()}/${secret}`;
  mails.unshift({ to: email, customer: id, kind, title: title[language], link, secret });
}

/** The e-mail whose link has this secret. */
export const mailWith = (c: Visit, kind: Mail['kind'], secret: unknown) =>
  mailsOf(c).find((mail) => mail.kind === kind && mail.secret === secret);

/** The e-mails that the shop has sent. Their links open the app. */
export const outbox = new Hono<SandboxEnv>().get('/', (c) => {
  const mails = mailsOf(c).map(
    ({ to, title, link }) => `<li><a href="/?link=${encodeURIComponent(link)}">${title}</a><br>${to}</li>`,
  );
  const style = 'body{padding:16px}li{margin-bottom:16px}';
  const content = mails.length ? `<ul>${mails.join('')}</ul>` : '<p>No e-mails yet.</p>';
  return c.html(page('Outbox', 'auto', style, `<h1>Outbox</h1>${content}`));
});
