import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { bodyOf, secretId, refuse } from './visit';
import { page } from './webPages';
import { remember, type SandboxEnv, type RequestContext } from './world';

/** An account at another service. */
export interface Account {
  user: string;
  firstName: string;
  lastName: string;
  /** Undefined when the shopper doesn't share it. */
  email?: string;
}

/** The address that an account has at the shop if the shopper keeps their own private. */
export const privateAddressOf = (user: string) => `${user}@private.example.com`;

const layla = { user: 'layla', firstName: 'Layla', lastName: 'Haddad', email: 'layla@example.com' };
const sara = { user: 'sara', firstName: 'Sara', lastName: 'Al Amri', email: 'sara@example.com' };
const accounts: Account[] = [layla, sara, { ...sara, user: 'private', email: undefined }];

interface Proof {
  service: string;
  account: Account;
  /**
   * The code challenge of the sign-in, if it has one. The code is then exchanged for a token only together with the
   * matching code verifier.
   */
  challenge?: string;
}

/** The tokens and codes that were given out, and the account that each of them proves. */
export const proofsOf = remember(() => ({ known: {} as Record<string, Proof>, next: 1 }));

function prove(c: RequestContext, proof: Proof) {
  const proofs = proofsOf(c);
  const name = secretId('proof', proofs.next++);
  proofs.known[name] = proof;
  return name;
}

const TITLES: Record<string, string> = { facebook: 'Facebook', google: 'Google', apple: 'Apple' };

type Sent = { userIdentifier?: unknown } | undefined;

/** The URL to which the service redirects when the shopper chooses this account. */
function redirectUrlOf(c: RequestContext, service: string, account: Account) {
  const { redirect_uri = 'app://apple', state = '', code_challenge: challenge } = c.req.query();
  const proof = prove(c, { service, account, challenge });
  if (service === 'apple') {
    const { user, email = privateAddressOf(user), firstName, lastName } = account;
    // Apple provides the e-mail address and the names only at the first sign-in, even if the shop then refuses it.
    const isFirst = !c.var.world.requests.some(({ body }) => (body as Sent)?.userIdentifier === user);
    const details = isFirst && { email, firstName, lastName };
    return `${redirect_uri}?${new URLSearchParams({ user, ...details, token: proof })}`;
  }
  if (challenge) return `${redirect_uri}?${new URLSearchParams({ code: proof, state })}`;
  return `${redirect_uri}#${new URLSearchParams({ access_token: proof, state })}`;
}

const proofOfCall = (c: RequestContext) => {
  const token = c.req.header('authorization')?.replace('Bearer ', '') ?? '';
  return { token, proof: proofsOf(c).known[token] ?? refuse(401, 'This token proves nothing.') };
};

/** The OAuth services for social sign-in. */
export const identityRoutes = new Hono<SandboxEnv>()
  .get('/:service', (c) => {
    const service = c.req.param('service');
    const title = TITLES[service] ?? refuse(404, 'No such service.');
    const choices = accounts.map((account) => ({
      name: `${account.firstName} ${account.lastName}${account.email ? '' : ' (private)'}`,
      back: redirectUrlOf(c, service, account),
    }));
    if (c.req.header('accept') === 'application/json') return c.json({ title, accounts: choices });
    const links = choices.map(({ name, back }) => `<li><a href="${back}">${name}</a></li>`).join('');
    return c.html(page(title, 'auto', 'body{padding:16px}li{margin:16px}', `<h1>${title}</h1>${links}`));
  })
  .post('/google/tokens', async (c) => {
    const { code, code_verifier } = await bodyOf(c, 'code', 'code_verifier');
    const asked = proofsOf(c).known[`${code}`];
    const challenge = createHash('sha256').update(`${code_verifier}`).digest('base64url');
    if (!asked || asked.challenge !== challenge) refuse(400, 'invalid_grant');
    const token = prove(c, { service: 'google', account: asked.account });
    return c.json({ id_token: token, access_token: token });
  })
  .get('/:service/me', (c) => {
    const { firstName, lastName, email } = proofOfCall(c).proof.account;
    const names =
      c.req.param('service') === 'google'
        ? { given_name: firstName, family_name: lastName }
        : { first_name: firstName, last_name: lastName };
    return c.json({ ...names, email });
  })
  .delete('/facebook/me/permissions', (c) => {
    delete proofsOf(c).known[proofOfCall(c).token];
    return c.json({ success: true });
  });
