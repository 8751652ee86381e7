import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';
import { IS_IOS } from './device';
import { pause } from './pause';

/** Resolves when the page that has closed last is out of sight. */
let pageGone = Promise.resolve();
const followClosing = () => {
  if (IS_IOS) pageGone = pause(1000);
};

/**
 * An iPhone reports the answer of a service's page while that page is still moving away. If the loader below it ended now, the
 * phone would keep the loader's window, invisible, above the whole app.
 */
export const untilPageIsGone = () => pageGone;

/**
 * Opens the sign-in page of another service. Returns the URL to which that page redirects, or undefined when
 * the shopper closes it.
 */
export async function authorise(page: string, back: string): Promise<string | undefined> {
  const answer = await openAuthSessionAsync(page, back).finally(followClosing);
  return answer.type === 'success' ? answer.url : undefined;
}

/** The phone provides the e-mail address and the names only at the first sign-in. */
export interface AppleAccount {
  user: string;
  /** The identity token, which the back end verifies. */
  token: string;
  email?: string;
  firstName?: string;
  lastName?: string;
}

/**
 * Signs in with Apple; undefined when the shopper cancels. A browser simulates it with the accounts listed at
 * `_page`.
 */
export async function signInWithApple(_page: string): Promise<AppleAccount | undefined> {
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
  try {
    const { user, identityToken, email, fullName } = await signInAsync({ requestedScopes }).finally(
      followClosing,
    );
    if (!identityToken) return undefined;
    const [firstName, lastName] = [fullName?.givenName, fullName?.familyName];
    return {
      user,
      token: identityToken,
      email: email ?? undefined,
      firstName: firstName ?? undefined,
      lastName: lastName ?? undefined,
    };
  } catch (failure) {
    if ((failure as { code?: string }).code === 'ERR_REQUEST_CANCELED') return undefined;
    throw failure;
  }
}
