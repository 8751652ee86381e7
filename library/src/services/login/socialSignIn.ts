import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { NEW_SOCIAL_SIGNIN } from '../../api/account';
import { messageOf, statusOf } from '../../api/call';
import { identityServices } from '../../api/environments';
import { acceptUnlessStatusFalse, request } from '../../api/request';
import { json, needed, or, record, text, type Reader } from '../../domain/read';
import { t } from '../../i18n';
import { authorise, signInWithApple, untilPageIsGone } from '../../platform/accounts';
import { randomUUID } from '../../platform/cipher';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { protectedStorage } from '../../platform/protectedStorage';
import { getStoreId } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import type { SignInResult } from './signIn';

/** The shopper's account at another service, with the token that proves it to the back end. */
interface Identity {
  token: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  /** Of an Apple account. The others are known by their e-mail address. */
  userIdentifier?: string;
}

/** Opens the consent page of the service. Returns the parameters of its redirect, undefined if the shopper closes it. */
async function authoriseAt(service: 'facebook' | 'google', parameters: Record<string, string>) {
  const { client, page, back } = identityServices[service];
  const state = randomUUID();
  const query = new URLSearchParams({ client_id: client, redirect_uri: back, state, ...parameters });
  const answer = await authorise(`${page}?${query}`, back);
  const result = new URLSearchParams(answer?.split(/[?#]/).slice(1).join('&'));
  if (result.get('state') !== state) return undefined; // Closed, or the redirect for another request.
  const error = result.get('error');
  if (error && error !== 'access_denied') throw new Error(`${service}: ${error}`);
  return result;
}

const profileOf = <Profile>(
  service: 'facebook' | 'google',
  token: string,
  read: Reader<Profile>,
  fields = '',
) =>
  request(identityServices[service].profile + fields, read, {
    headers: { Authorization: `Bearer ${token}` },
  });

const facebookProfile = or(record({ email: text, first_name: text, last_name: text }), {});

async function facebook(): Promise<Identity | undefined> {
  const result = await authoriseAt('facebook', { response_type: 'token', scope: 'public_profile,email' });
  const token = result?.get('access_token');
  if (!token) return undefined;
  const fields = '?fields=email,first_name,last_name';
  const profile = await profileOf('facebook', token, facebookProfile, fields);
  const { email, first_name: firstName, last_name: lastName } = profile;
  return { token, email, firstName, lastName };
}

const googleTokens = record({ id_token: needed(text), access_token: needed(text) });
const googleProfile = or(record({ email: text, given_name: text, family_name: text }), {});

/** Base64 without the characters that have a meaning in URLs. */
const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

async function google(): Promise<Identity | undefined> {
  const { client, back, tokens } = identityServices.google;
  const secret = randomUUID() + randomUUID(); // Proves that the code is redeemed by the app that requested it.
  const result = await authoriseAt('google', {
    response_type: 'code',
    scope: 'openid email profile',
    prompt: 'select_account',
    code_challenge: base64Url(sha256(utf8ToBytes(secret))),
    code_challenge_method: 'S256',
  });
  const code = result?.get('code');
  if (!code) return undefined;
  const body = { client_id: client, redirect_uri: back, grant_type: 'authorization_code', code };
  const answer = await request(tokens, googleTokens, {
    question: { ...body, code_verifier: secret },
  });
  const profile = await profileOf('google', answer.access_token, googleProfile);
  const { email, given_name: firstName, family_name: lastName } = profile;
  return { token: answer.id_token, email, firstName, lastName };
}

const appleDetails = record({ email: text, firstName: text, lastName: text });

/**
 * Apple provides the e-mail address and the names only at the first sign-in, but the shop needs them until it has created the
 * account. So they are kept on the device.
 */
async function apple(): Promise<Identity | undefined> {
  const account = await signInWithApple(identityServices.apple.page);
  if (!account) return undefined;
  const { user: userIdentifier, token, ...details } = account;
  const entry = `apple.${userIdentifier}`;
  if (details.email) await protectedStorage.set(entry, JSON.stringify(details)).catch(orElse(undefined));
  const kept = json(appleDetails)(await protectedStorage.get(entry).catch(orElse(undefined)));
  return { ...details, ...kept, token, userIdentifier };
}

const SERVICES = {
  facebook: { way: 'Facebook', button: '10', identify: facebook },
  google: { way: 'Google', button: '11', identify: google },
  apple: { way: 'Apple', button: '12', identify: apple },
} as const;
export type SocialService = keyof typeof SERVICES;

const session = record({ usertoken: needed(text) });

/** Exchanges the service's token for a session. The back end creates an account for new customers. */
async function openSocialSession(type: SocialService, identity: Identity) {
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
  return (await request(NEW_SOCIAL_SIGNIN(), session, { session: undefined, method: 'POST', body }))
    .usertoken;
}

/** Revokes the app's permission, so that the next sign-in shows the service's consent page again. */
const revokePermission = (token: string) =>
  request(`${identityServices.facebook.profile}/permissions`, acceptUnlessStatusFalse, {
    session: undefined,
    method: 'DELETE',
    headers: { Authorization: `Bearer ${token}` },
  }).catch(orElse(undefined));

const REFUSALS: Partial<Record<number, 'inValidToken' | 'unautorised'>> = {
  400: 'inValidToken',
  401: 'unautorised',
};

const OK = () => [{ text: t('okay') }];

const reportFailure = (service: SocialService, message: string) =>
  AnalyticsTracker.trackErrorOccured(message.slice(0, 98), 'loginfail', 'Login', `loginfail_${service}`);

/** Signs in with an account of another service. Undefined if the shopper cancels or the back end refuses it. */
export async function signInWith(
  service: SocialService,
  page: SignInResult['page'],
): Promise<SignInResult | undefined> {
  const { way, button, identify } = SERVICES[service];
  AnalyticsTracker.trackButtonClicked('Login', way, 'button', button, 'a');
  try {
    const identity = await identify();
    if (!identity) {
      if (service === 'google') reportFailure(service, 'User Cancelled the Login Flow');
      return undefined;
    }
    const { userIdentifier, email, token } = identity;
    if (!email && !userIdentifier) {
      if (service === 'google') reportFailure(service, "Unable to fetch user's email");
      return void showAlert(t('email_not_shared'), undefined, OK());
    }
    const userToken = await openSocialSession(service, identity).finally(() => {
      if (service === 'facebook') void revokePermission(token);
    });
    return { userToken, way, userIdentifier, page };
  } catch (failure) {
    const message = messageOf(failure) ?? 'Something went wrong, please try again.';
    reportFailure(service, message);
    const refusal = REFUSALS[statusOf(failure) ?? 0];
    if (!refusal) throw failure;
    return void showAlert(t('error'), t(refusal), OK(), { cancelable: false });
  } finally {
    await untilPageIsGone(); // The caller's loader may end now.
  }
}
