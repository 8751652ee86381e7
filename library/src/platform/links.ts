import { Linking } from 'react-native';

/** Hands an address to whatever the phone opens it with; answers whether something took it. */
export const openLink = (url: string) =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );

export const canOpenLink = (url: string) => Linking.canOpenURL(url).catch(() => false);

/** The link that started the app. */
export const launchLink = async () => (await Linking.getInitialURL()) ?? undefined;

/** Links that are opened while the app runs. */
export function onLink(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** The app's own page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings();
