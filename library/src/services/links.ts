import { destinationOf, helpPageIn, linkInApp, type LinkSource } from '../domain/links/links';
import { orElse } from '../platform/failures';
import type { Moves } from '../navigation';
import { identityServices } from '../api/environments';
import { DiscoverDeeplink, GET_DEEPLINK_URL_RES } from '../api/home';
import { request } from '../api/request';

/**
 * Whether a link is the redirect of a sign-in page, which contains a token of the shopper. The sign-in receives it by
 * itself, but Android passes it to all listeners of links, too.
 */
export function isSignInRedirect(link: string) {
  const { facebook, google } = identityServices;
  return [facebook, google].some(({ back }) => back && link.startsWith(back));
}

let lookUp = new AbortController();
/** Cancels the look-up of the link before: the shopper wants the one that they have pressed last. */
function beginLookUp() {
  lookUp.abort();
  lookUp = new AbortController();
  return lookUp.signal;
}

/** Requests an indirect link: the answer is the link to use. A failure opens none of the app's error pages. */
const resolveLink = async (link: string, signal: AbortSignal) =>
  (await request(GET_DEEPLINK_URL_RES(link), linkInApp, { quiet: true, measured: true, signal })).deeplink;

type Navigator = Pick<Moves, 'navigate' | 'push'>;

/** Opens the screen of a link in the content. An indirect link that can't be resolved is used as it is. */
export async function handleDeeplinkScreen(
  link: string | undefined,
  navigation: Navigator,
  source?: LinkSource,
) {
  if (!link) return;
  const isIndirect = link.includes('deeplink') && !link.includes('shop-by-brand');
  const signal = beginLookUp();
  const resolved = isIndirect ? await resolveLink(link, signal).catch(orElse(link)) : link;
  const destination = resolved && !signal.aborted && destinationOf(resolved, source);
  if (!destination) return;
  const { route, params, opensNewPage } = destination;
  if (opensNewPage) navigation.push(route, params);
  else navigation.navigate(route, params);
}

/** Opens the screen that corresponds to a web address of the shop. */
export async function openWebAddress(url: string, navigation: Navigator) {
  const signal = beginLookUp();
  const answer = await request(DiscoverDeeplink(url), linkInApp, { signal }).catch(orElse(undefined));
  if (!answer || signal.aborted) return;
  const { deeplink = '' } = answer;
  if (!helpPageIn(deeplink)) return handleDeeplinkScreen(deeplink, navigation);
  navigation.navigate('StaticPages', { URI: deeplink.split('=')[1]?.trim() });
}
