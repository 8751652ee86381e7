export { openPhoneSettings as openAppSettings } from './phoneSettings.web';

const PAGE = /^https?:/i;
const CALL_OR_MESSAGE = /^(tel|telprompt|sms|mailto):/i;

export const canOpenLink = async (url: string) => PAGE.test(url) || CALL_OR_MESSAGE.test(url);

/** Browsers open a page only within some seconds after a press. */
function openPage(url: string) {
  const page = window.open(url, '_blank'); // with "noopener" it would always be null, not only when the page is blocked
  if (page) page.opener = null;
  return !!page;
}

export async function openLink(url: string) {
  if (!(await canOpenLink(url))) return false;
  if (PAGE.test(url)) return openPage(url);
  window.open(url.replace(/^telprompt:/i, 'tel:'), '_self');
  return true;
}

let launchedBy: string | undefined;

/**
 * Reads the link from the URL parameter `link` and removes it from the URL, because some links contain a
 * token.
 */
export async function readLaunchLink() {
  const address = new URL(location.href);
  launchedBy ??= address.searchParams.get('link') ?? undefined;
  address.searchParams.delete('link');
  if (address.href !== location.href) history.replaceState(history.state, '', address);
  return launchedBy;
}

/** To open a link while the app is running: `dispatchEvent(new CustomEvent('applink', { detail: url }))`. */
export function onLink(listener: (url: string) => void) {
  const receive = (event: Event) => listener((event as CustomEvent<string>).detail);
  addEventListener('applink', receive);
  return () => removeEventListener('applink', receive);
}
