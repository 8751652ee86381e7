import {
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser';
import { IS_ANDROID } from './device';
import { openLink } from './links';

async function findBrowser() {
  const { preferredBrowserPackage, defaultBrowserPackage, browserPackages } =
    await getCustomTabsSupportingBrowsersAsync();
  return preferredBrowserPackage ?? defaultBrowserPackage ?? browserPackages[0];
}

/**
 * Opens a page in a browser view above the app, or in the phone's browser if there is no such view. Returns whether
 * that worked. Android needs the name of the browser: without it, the shop's own pages would open in this app.
 */
export async function openInAppBrowser(url: string) {
  try {
    const browserPackage = IS_ANDROID ? await findBrowser() : undefined;
    if (IS_ANDROID && !browserPackage) return false;
    await openBrowserAsync(url, {
      browserPackage,
      presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
      dismissButtonStyle: 'close',
      showTitle: true,
      enableBarCollapsing: true,
    });
    return true;
  } catch {
    return openLink(url);
  }
}
