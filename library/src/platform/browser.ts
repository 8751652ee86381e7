import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { openLink } from './links';

/** A page over the app, with a way to close it; a phone without such a browser opens its own. */
export const openInAppBrowser = (url: string) =>
  openBrowserAsync(url, {
    presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
    dismissButtonStyle: 'close',
    showTitle: true,
    enableBarCollapsing: true,
  }).then(
    () => true,
    () => openLink(url),
  );
