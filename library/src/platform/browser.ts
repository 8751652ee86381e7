import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { openLink } from './links';

/** Opens a page in a browser view above the app, or in the phone's browser when there is none. */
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
