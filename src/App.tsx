import { PlatformHost } from 'brisalde/platform/PlatformHost';
import { hideSplash } from 'brisalde/platform/splash';
import ConnectionStatus from 'brisalde/screens/status/ConnectionStatus';
import { useAppSelector } from 'brisalde/state/hooks';
import { store } from 'brisalde/state/store';
import { lightTheme } from 'brisalde/theme/palettes';
import { AppWrapperView, BoldText } from 'brisalde/theme/text';
import { lazy, Suspense, useEffect, useState, type ReactNode } from 'react';
import { Image, StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Navigator } from './navigation/Navigator';
import { PhoneFrame } from './shell/PhoneFrame';
import type { FirstScreen } from './shell/firstScreen';
import { start } from './shell/start';

const started = start();

/** All shared components on one page, for those who work on them: `/components` in a browser. */
const showsGallery =
  (__DEV__ || process.env.EXPO_PUBLIC_GALLERY) && globalThis.location?.pathname === '/components';
const Gallery = lazy(() => import('./screens/components/Gallery'));

/** As it stands at launch. */
const launchPicture = (
  <Image source={require('../assets/splash.png')} style={{ width: 170, height: 68, resizeMode: 'contain' }} />
);

/** No promise for a Suspense, which would show the first page 300 ms late, so that nothing flickers. */
function Started() {
  const [first, setFirst] = useState<FirstScreen>();
  useEffect(() => void started.then(setFirst), []);
  useEffect(() => {
    if (first) hideSplash();
  }, [first]);
  if (!first) return null;
  return showsGallery ? <Gallery /> : <Navigator first={first} />;
}

function Look({ children }: { children: ReactNode }) {
  const isBold = useAppSelector((state) => state.AppReducer.isBold);
  return <BoldText value={isBold}>{children}</BoldText>;
}

export function App() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <PhoneFrame>
          <Look>
            <StatusBar barStyle="dark-content" backgroundColor={lightTheme.app_background} />
            <AppWrapperView>
              <ConnectionStatus>
                <Suspense fallback={null}>
                  <Started />
                </Suspense>
              </ConnectionStatus>
            </AppWrapperView>
            <PlatformHost launchPicture={launchPicture} />
          </Look>
        </PhoneFrame>
      </SafeAreaProvider>
    </Provider>
  );
}
