import { webShop } from '../api/environments';
import { pageLink } from '../domain/content/informationPages';
import type { Destination } from '../domain/routes';
import { openLink } from '../platform/links';
import { isGuestUser } from '../state/login';
import { callNumber } from './callNumber';

interface Openers {
  /** Without it links to screens of the app do nothing, as in a sheet that covers them. */
  openScreen?: (destination: Destination) => void;
  openSizeGuide?: () => void;
  openAddress?: (url: string) => Promise<boolean>;
}

/** Opens what a tapped link in an information page leads to. */
export function followPageLink(
  href: string,
  { openScreen, openSizeGuide, openAddress = openLink }: Openers = {},
) {
  const link = pageLink(href, { shopAddresses: webShop.addresses, isGuest: isGuestUser() });
  switch (link?.to) {
    case 'screen':
      return openScreen?.(link);
    case 'sizeGuide':
      return openSizeGuide?.();
    case 'phone':
      return void callNumber(link.number);
    case 'outside':
      return void openAddress(link.url);
  }
}
