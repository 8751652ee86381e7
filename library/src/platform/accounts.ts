import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { openAuthSessionAsync } from 'expo-web-browser';

/**
 * Opens a page of another service over the app, where the shopper agrees that it tells who they are. Ends with the
 * address that the page leads back to; with nothing when the shopper closes it.
 */
export async function authorise(page: string, back: string): Promise<string | undefined> {
  const answer = await openAuthSessionAsync(page, back);
  return answer.type === 'success' ? answer.url : undefined;
}

/** The phone tells e-mail address and names only the first time. */
export interface AppleAccount {
  user: string;
  /** Proves the above to the shop. */
  token: string;
  email?: string;
  firstName?: string;
  lastName?: string;
}

/** The iPhone's own account; nothing when its owner declines. A browser plays it, with the accounts of a page. */
export async function appleAccount(_page: string): Promise<AppleAccount | undefined> {
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
  try {
    const { user, identityToken, email, fullName } = await signInAsync({ requestedScopes });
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
