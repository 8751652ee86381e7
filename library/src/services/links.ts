import { destinationOf, type LinkSource } from '../domain/links';
import type { Moves } from '../navigation';
import { GET_DEEPLINK_URL_RES } from './endpoints/content';
import { http } from './http';
import { customHeaderWithoutToken } from './request';

/** What the back end says an indirect link stands for. The call raises none of the app-wide signals. */
async function lookUp(link: string) {
  const { data } = await http<{ deeplink?: string }>(
    GET_DEEPLINK_URL_RES(link).url,
    await customHeaderWithoutToken(),
  );
  return data.deeplink;
}

/** Opens the screen that a link of the content means. One that cannot be looked up is taken as it is. */
export async function handleDeeplinkScreen(
  link: string | undefined,
  navigation: Pick<Moves, 'navigate' | 'push'>,
  source?: LinkSource,
) {
  if (!link) return;
  const isIndirect = link.includes('deeplink') && !link.includes('shop-by-brand');
  const meant = isIndirect ? await lookUp(link).catch(() => link) : link;
  const destination = meant && destinationOf(meant, source);
  if (!destination) return;
  const { route, params, again } = destination;
  if (again) navigation.push(route, params);
  else navigation.navigate(route, params);
}
