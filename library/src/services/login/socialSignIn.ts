import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { NEW_SOCIAL_SIGNIN } from '../../api/account';
import { call, messageOf, statusOf } from '../../api/call';
import { identityServices } from '../../api/environments';
import { HttpFailure } from '../../api/http';
import { filled, needed, or, record, text } from '../../domain/read';
import { t } from '../../i18n';
import { appleAccount, authorise } from '../../platform/accounts';
import { randomUUID } from '../../platform/cipher';
import { showAlert } from '../../platform/dialogs';
import { getStoreId } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import type { Entrance } from './signIn';

/** Who the shopper is at another service, and what proves it to the shop. */
interface Identity {
  token: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  /** Of an Apple account. The others are known by their e-mail address. */
  userIdentifier?: string;
}

/** Has the shopper agree on the service's page. Ends with what that says to the app. */
async function agree(service: 'facebook' | 'google', asked: Record<string, string>) {
  const { client, page, back } = identityServices[service];
  const state = randomUUID();
  const query = new URLSearchParams({ client_id: client, redirect_uri: back, state, ...asked });
  const answer = await authorise(`${page}?${query}`, back);
  const said = new URLSearchParams(answer?.split(/[?#]/).slice(1).join('&'));
  return said.get('state') === state ? said : undefined; // Nobody is signed in by an answer to another question.
}

const profileOf = async (service: 'facebook' | 'google', token: string, fields = '') =>
  (await call(identityServices[service].profile + fields, { headers: { Authorization: `Bearer ${token}` } }))
    .data;

const facebookProfile = or(record({ email: filled, first_name: text, last_name: text }), {});

async function facebook(): Promise<Identity | undefined> {
  const said = await agree('facebook', { response_type: 'token', scope: 'public_profile,email' });
  const token = said?.get('access_token');
  if (!token) return undefined;
  const profile = await profileOf('facebook', token, '?fields=email,first_name,last_name');
  const { email, first_name: firstName, last_name: lastName } = facebookProfile(profile);
  return { token, email, firstName, lastName };
}

const googleTokens = record({ id_token: needed(filled), access_token: needed(filled) });
const googleProfile = or(record({ email: filled, given_name: text, family_name: text }), {});

/** As in addresses: without the letters that mean something there. */
const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

async function google(): Promise<Identity | undefined> {
  const { client, back, tokens } = identityServices.google;
  const secret = randomUUID() + randomUUID(); // Only who has asked can use the code.
  const said = await agree('google', {
    response_type: 'code',
    scope: 'openid email profile',
    prompt: 'select_account',
    code_challenge: base64Url(sha256(utf8ToBytes(secret))),
    code_challenge_method: 'S256',
  });
  const code = said?.get('code');
  if (!code) return undefined;
  const body = { client_id: client, redirect_uri: back, grant_type: 'authorization_code', code };
  const response = await call(tokens, { method: 'POST', body: { ...body, code_verifier: secret } });
  const answer = googleTokens(response.data);
  if (!answer) throw new HttpFailure('The answer proves nothing', response);
  const profile = googleProfile(await profileOf('google', answer.access_token));
  const { email, given_name: firstName, family_name: lastName } = profile;
  return { token: answer.id_token, email, firstName, lastName };
}

async function apple(): Promise<Identity | undefined> {
  const account = await appleAccount(identityServices.apple.page);
  if (!account) return undefined;
  const { user: userIdentifier, ...identity } = account;
  return { ...identity, userIdentifier };
}

const SERVICES = {
  facebook: { way: 'Facebook', button: '10', identify: facebook },
  google: { way: 'Google', button: '11', identify: google },
  apple: { way: 'Apple', button: '12', identify: apple },
} as const;
export type SocialService = keyof typeof SERVICES;

const session = record({ usertoken: needed(filled) });

/** The shop takes the service's word, and opens an account for who has none. */
async function openSession(type: SocialService, identity: Identity) {
  const { userIdentifier, token, email = '', firstName = '', lastName = '' } = identity;
  const custom_attributes = [{ attribute_code: 'channel', value: 'mapp' }];
  if (userIdentifier) {
    custom_attributes.push({ attribute_code: 'apple_user_identification', value: userIdentifier });
  }
  const body = {
    ...{ email, firstName, lastName, userIdentifier, type, token },
    storeId: getStoreId(),
    custom_attributes,
    extension_attributes: { is_subscribed: true },
  };
  const response = await call(NEW_SOCIAL_SIGNIN(), { method: 'POST', body });
  const answer = session(response.data);
  if (!answer) throw new HttpFailure('The answer holds no session', response);
  return answer.usertoken;
}

/** The next time, the service asks anew what the shopper wants to share. */
const takeBackPermission = (token: string) =>
  call(`${identityServices.facebook.profile}/permissions`, {
    method: 'DELETE',
    headers: { Authorization: `Bearer ${token}` },
  }).catch(() => undefined);

const REFUSALS: Partial<Record<number, 'inValidToken' | 'unautorised'>> = {
  400: 'inValidToken',
  401: 'unautorised',
};

const OK = () => [{ text: t('okay') }];

/** Signs in with an account of another service. Ends with nothing when the shopper or the shop declines. */
export async function signInWith(
  service: SocialService,
  page: Entrance['page'],
): Promise<Entrance | undefined> {
  const { way, button, identify } = SERVICES[service];
  AnalyticsTracker.trackButtonClicked('Login', way, 'button', button, 'a');
  try {
    const identity = await identify();
    if (!identity) return undefined;
    const { userIdentifier, email, token } = identity;
    if (!email && !userIdentifier) return void showAlert(t('email_not_shared'), undefined, OK());
    const userToken = await openSession(service, identity).finally(() => {
      if (service === 'facebook') void takeBackPermission(token);
    });
    return { userToken, way, userIdentifier, page };
  } catch (failure) {
    const message = messageOf(failure) ?? 'Something went wrong, please try again.';
    AnalyticsTracker.trackErrorOccured(message.slice(0, 98), 'loginfail', 'Login', `loginfail_${service}`);
    const refusal = REFUSALS[statusOf(failure) ?? 0];
    if (!refusal) throw failure;
    return void showAlert(t('error'), t(refusal), OK(), { cancelable: false });
  }
}
