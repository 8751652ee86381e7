import { getWebShopUrls } from '../api/environments';
import { pageLink } from '../domain/content/informationPages';
import { isSameOrigin } from '../domain/links/outsideLinks';
import type { Destination } from '../domain/routes';
import { openInAppBrowser } from '../platform/browser';
import { IS_ANDROID } from '../platform/device';
import { openLink } from '../platform/links';
import { isGuestUser } from '../state/login';
import { callNumber } from './callNumber';

interface Openers {
  /** Without it links to screens of the app do nothing, as in a sheet that covers them. */
  openScreen?: (destination: Destination) => void;
  openSizeGuide?: () => void;
  openAddress?: (url: string) => Promise<boolean>;
}

/** When the app asks Android to open one of the shop's own pages, Android opens this app again instead of a browser. */
const needsInAppBrowser = (url: string) =>
  IS_ANDROID && getWebShopUrls().some((address) => isSameOrigin(address, url));

/** Opens what a tapped link in an information page leads to. */
export function followPageLink(
  href: string,
  { openScreen, openSizeGuide, openAddress = openLink }: Openers = {},
) {
  const link = pageLink(href, { shopAddresses: getWebShopUrls(), isGuest: isGuestUser() });
  switch (link?.to) {
    case 'screen':
      return openScreen?.(link);
    case 'sizeGuide':
      return openSizeGuide?.();
    case 'phone':
      return void callNumber(link.number);
    case 'outside':
      return void (needsInAppBrowser(link.url) ? openInAppBrowser(link.url) : openAddress(link.url));
  }
}
