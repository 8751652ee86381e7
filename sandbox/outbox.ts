import { Hono } from 'hono';
import { keepSecret } from './secrets';
import { secretId, shopfrontOf } from './visit';
import { page } from './webPages';
import { remember, type SandboxEnv, type RequestContext } from './world';

const KINDS = {
  activation: {
    path: 'registrationpassword',
    title: { en: 'Confirm your e-mail address', ar: 'أكّد بريدك الإلكتروني' },
  },
  reset: { path: 'reset', title: { en: 'Choose a new password', ar: 'اختر كلمة مرور جديدة' } },
};

/** An e-mail sent by the shop. */
interface Mail {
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
/** One-time codes, the newest first. */
const codesOf = remember(() => [] as { to: string; code: string }[]);

export const sendCode = (c: RequestContext, to: string, code: string) =>
  void codesOf(c).unshift({ to, code: keepSecret(c, code) });

export function sendMail(
  c: RequestContext,
  { id, email }: { id: number; email: string },
  kind: Mail['kind'],
) {
  const { language, origin } = shopfrontOf(c);
  const { path, title } = KINDS[kind];
  const mails = mailsOf(c);
  const secret = keepSecret(c, secretId(kind, mails.length));
  const link = `${origin}/${language}/user/${path}/${id}/${Date.now()}/${secret}`;
  mails.unshift({ to: email, customer: id, kind, title: title[language], link, secret });
}

/** The e-mail whose link has this secret. */
export const mailWith = (c: RequestContext, kind: Mail['kind'], secret: unknown) =>
  mailsOf(c).find((mail) => mail.kind === kind && mail.secret === secret);

/** The address of the app, if a development server serves it instead of the sandbox. */
const appAddress = process.env.APP_ADDRESS ?? '';

/** The e-mails and one-time codes that the shop has sent. The links of the e-mails open the app. */
export const outbox = new Hono<SandboxEnv>().get('/', (c) => {
  const mails = mailsOf(c).map(
    ({ to, title, link }) =>
      `<li><a href="${appAddress}/?link=${encodeURIComponent(link)}">${title}</a><br>${to}</li>`,
  );
  const style = 'body{padding:16px}li{margin-bottom:16px}';
  const codes = codesOf(c).map(({ to, code }) => `<li><b>${code}</b> is your Orvi code<br>${to}</li>`);
  const all = [...codes, ...mails];
  const content = all.length ? `<ul>${all.join('')}</ul>` : '<p>Nothing yet.</p>';
  return c.html(page('Outbox', 'auto', style, `<h1>Outbox</h1>${content}`));
});
