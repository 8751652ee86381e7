import type { Device } from '../device';
import type { Timers } from '../timers';
import { coverApp, type Tell } from './coverApp';
import { isSandboxUrl } from './network';

const BROWSER = 'com.example.browser';
/** Milliseconds that an iPhone needs to move a page out of sight. */
const CLOSING_TIME = 500;
/**
 * The kinds of links for which `canOpenURL` works, because the native projects of both phones name them. For others it is
 * false on Android, and fails on an iPhone.
 */
const NAMED = /^(https?|tel|telprompt|mailto):/;

/** The modules that open links in other apps: one of React Native, and that of `expo-web-browser`. */
export function linkModules(device: Device, timers: Timers, tell: Tell) {
  const isAndroid = device.platform === 'android';

  function open(url: string) {
    if (!device.apps.has(url.split(':')[0])) throw new Error(`No app opens ${url}`);
    // Android's web view waits for an answer only for 250 milliseconds. If another app opens meanwhile, it loads the link.
    if (isAndroid) device.isLoadAllowed ??= true;
    // On Android the shop's addresses open in this app, even if the app itself opens them.
    if (isAndroid && isSandboxUrl(url)) timers.setTimeout(() => tell('url', { url }));
    else {
      device.opened.push(url);
      timers.setTimeout(() => coverApp(device, tell));
    }
    return true;
  }

  const linking = {
    getInitialURL: async () => device.link,
    async canOpenURL(url: string) {
      if (!isAndroid && !NAMED.test(url)) throw new Error(`LSApplicationQueriesSchemes doesn't name ${url}`);
      return NAMED.test(url);
    },
    openURL: async (url: string) => open(url),
  };
  const browser = {
    /** The shopper cancels by the button of the service's page. An iPhone answers before the page is out of sight. */
    async openAuthSessionAsync(page: string, back: string) {
      device.isPageClosing = true;
      timers.setTimeout(() => (device.isPageClosing = false), CLOSING_TIME);
      const state = new URL(page).searchParams.get('state')!;
      return { type: 'success', url: `${back}?${new URLSearchParams({ error: 'access_denied', state })}` };
    },
    getCustomTabsSupportingBrowsersAsync: async () => ({
      browserPackages: [BROWSER],
      servicePackages: device.hasCustomTabs ? [BROWSER] : [],
      preferredBrowserPackage: device.hasCustomTabs ? BROWSER : null,
      defaultBrowserPackage: BROWSER,
    }),
    async openBrowserAsync(url: string, { browserPackage }: { browserPackage?: string }) {
      // Android's module itself finds only browsers that can show a page in front of an app. Without one, it opens the
      // page as a usual link.
      if (isAndroid && !browserPackage && !device.hasCustomTabs) open(url);
      else {
        device.opened.push(url);
        if (isAndroid) timers.setTimeout(() => coverApp(device, tell));
      }
      // An iPhone answers when the shopper closes the page, which they never do here.
      return isAndroid ? { type: 'opened' } : new Promise(() => {});
    },
  };
  return { linking, browser };
}
