import { appNavigation } from 'brisalde/navigation';
import { Image } from 'brisalde/platform/Image';
import { PlatformHost } from 'brisalde/platform/PlatformHost';
import { hideSplash } from 'brisalde/platform/splash';
import ConnectionStatus from 'brisalde/screens/status/ConnectionStatus';
import { hasBoldText } from 'brisalde/state/app';
import { useAppSelector } from 'brisalde/state/hooks';
import { store } from 'brisalde/state/store';
import { AppWrapperView, BoldTextContext } from 'brisalde/theme/text';
import { lazy, Suspense, useEffect, type ReactNode } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import splash from '../assets/splash.png';
import { Navigator } from './navigation/Navigator';
import type { RouteName } from 'brisalde/domain/routes';
import { PhoneFrame } from './shell/PhoneFrame';
import { start } from './shell/start';
import { StartFailed } from './shell/StartFailed';
import { useStart } from './shell/useStart';

/** All shared components on one page, for developers: `/components` in a browser. */
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY ? lazy(() => import('./gallery/Gallery')) : undefined;

/** Lets browser tests open screens that are many taps away, or that no link leads to. */
if (Gallery) {
  const openRoute: typeof appNavigation.navigate = (...route) => appNavigation.navigate(...route);
  Object.assign(globalThis, { openRoute });
}

/** The picture of the launch screen, in the size that it has there. It also covers the app before a restart. */
const launchPicture = <Image source={splash} style={{ width: 170, height: 68 }} />;

function FirstScreen({ name }: { name: RouteName }) {
  useEffect(hideSplash, []);
  const isGallery = globalThis.location?.pathname === '/components';
  return Gallery && isGallery ? <Gallery /> : <Navigator first={name} />;
}

function BoldTextProvider({ children }: { children: ReactNode }) {
  const isBold = useAppSelector(hasBoldText);
  return <BoldTextContext value={isBold}>{children}</BoldTextContext>;
}

export function App() {
  // `start` returns the same promise in each render.
  const { first, hasFailed } = useStart(start());
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="dark-content" />
      {hasFailed && <StartFailed />}
      {first && (
        <Provider store={store}>
          <PhoneFrame>
            <BoldTextProvider>
              <AppWrapperView>
                <ConnectionStatus>
                  <Suspense fallback={null}>
                    <FirstScreen name={first} />
                  </Suspense>
                </ConnectionStatus>
              </AppWrapperView>
              <PlatformHost launchPicture={launchPicture} />
            </BoldTextProvider>
          </PhoneFrame>
        </Provider>
      )}
    </SafeAreaProvider>
  );
}
