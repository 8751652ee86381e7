import * as SplashScreen from 'expo-splash-screen';
import { observable } from './observable';

/** Whether the launch image covers the app, as it does before a restart. */
export const splash = observable(false);

void SplashScreen.preventAutoHideAsync();

export const showSplash = () => splash.set(true);

export function hideSplash() {
  SplashScreen.hide();
  splash.set(false);
}
