import {
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser';
import { IS_ANDROID } from './device';
import { openLink } from './links';
import { pause } from './pause';

async function findBrowser() {
  const { preferredBrowserPackage, defaultBrowserPackage, browserPackages } =
    await getCustomTabsSupportingBrowsersAsync();
  return preferredBrowserPackage ?? defaultBrowserPackage ?? browserPackages[0];
}

/**
 * Opens a page in a browser view above the app, or in the phone's browser if there is no such view. Returns whether
 * that worked, without waiting until the page is closed. Android needs the name of the browser: without it, the shop's own
 * pages would open in this app.
 */
export async function openInAppBrowser(url: string) {
  try {
    const browserPackage = IS_ANDROID ? await findBrowser() : undefined;
    if (IS_ANDROID && !browserPackage) return false;
    const page = openBrowserAsync(url, {
      browserPackage,
      presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
      dismissButtonStyle: 'close',
      showTitle: true,
      enableBarCollapsing: true,
    });
    // An iPhone answers only when the page is closed, unless it can't be opened.
    await (IS_ANDROID ? page : Promise.race([page, pause(500)]));
    return true;
  } catch {
    return openLink(url);
  }
}
