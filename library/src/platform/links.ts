import { Linking } from 'react-native';
import { isOwnRestart } from './ownRestart';

// Both functions of React Native reject for some URLs and throw at once for others, such as an empty one.

/** Opens a URL with the app that handles it. Returns whether there was one. */
export async function openLink(url: string) {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

export async function canOpenLink(url: string) {
  try {
    return await Linking.canOpenURL(url);
  } catch {
    return false;
  }
}

/**
 * The link that launched the app. It is undefined after the app has restarted itself: phones then still return the old
 * link, which the app has already followed.
 */
export const readLaunchLink = async () =>
  (await isOwnRestart) ? undefined : ((await Linking.getInitialURL()) ?? undefined);

/** Calls the listener with each link that is opened while the app is running. */
export function onLink(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Opens the app's page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings();
