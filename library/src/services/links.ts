import { destinationOf, helpPageIn, linkInApp, type LinkSource } from '../domain/links/links';
import type { Moves } from '../navigation';
import { GetDeeplinkData } from '../state/home';
import { store } from '../state/store';
import { GET_DEEPLINK_URL_RES } from '../api/home';
import { call } from '../api/call';

/** What the back end says an indirect link stands for. The call raises none of the app-wide signals. */
async function lookUp(link: string) {
  const { data } = await call(GET_DEEPLINK_URL_RES(link), { quiet: true, measured: true });
  return linkInApp(data)?.deeplink;
}

type Way = Pick<Moves, 'navigate' | 'push'>;

/** Opens the screen that a link of the content means. One that cannot be looked up is taken as it is. */
export async function handleDeeplinkScreen(link: string | undefined, navigation: Way, source?: LinkSource) {
  if (!link) return;
  const isIndirect = link.includes('deeplink') && !link.includes('shop-by-brand');
  const meant = isIndirect ? await lookUp(link).catch(() => link) : link;
  const destination = meant && destinationOf(meant, source);
  if (!destination) return;
  const { route, params, again } = destination;
  if (again) navigation.push(route, params);
  else navigation.navigate(route, params);
}

/** Opens what the back end knows a web address of the shop by. */
export const openWebAddress = (url: string, navigation: Way) =>
  store.dispatch(
    GetDeeplinkData({
      url,
      onSuccess({ deeplink = '' }) {
        if (!helpPageIn(deeplink)) return void handleDeeplinkScreen(deeplink, navigation);
        navigation.navigate('StaticPages', { URI: deeplink.split('=')[1]?.trim() });
      },
    }),
  );
