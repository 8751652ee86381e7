import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Boundary } from 'brisalde/components/Boundary';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { useHasRendered } from 'brisalde/components/useHasRendered';
import { DeepContext, ScreenProvider } from 'brisalde/navigation';
import { whenIdle } from 'brisalde/platform/whenIdle';
import { Wrapper } from 'brisalde/theme/text';
import { startTransition, Suspense, useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveFirstDrawn } from './firstDrawn';
import { navigationOf } from './navigation';
import type { StackName } from './routes';

function Drawn() {
  useEffect(() => void whenIdle(resolveFirstDrawn), []);
  return null;
}

type Screen = NativeStackNavigationProp<ParamListBase>;

/**
 * Whether the shopper has seen the page. A link can open a page above others that the shopper has not seen yet. Those aren't
 * rendered until the shopper goes back to them, so that they request and report nothing. On an iPhone a swipe uncovers a page
 * before it gets the focus, so the start of the transition counts, too.
 */
function useIsVisited(screen: Screen) {
  const [isVisited, setVisited] = useState(() => screen.isFocused());
  useEffect(() => {
    if (isVisited) return;
    const visit = () => startTransition(() => setVisited(true));
    const stops = [screen.addListener('focus', visit), screen.addListener('transitionStart', visit)];
    return () => stops.forEach((stop) => stop());
  }, [screen, isVisited]);
  return isVisited;
}

/** A page with more than this number of pages above it draws no pictures. */
const MOST_ABOVE = 2;

/** Whether the page lies deep in its stack: each linked product opens another page above the last. */
function useIsDeep(screen: Screen, key: string) {
  const [isDeep, setDeep] = useState(false);
  useEffect(
    () =>
      screen.addListener('state', ({ data: { state } }) =>
        setDeep(state.index - state.routes.findIndex((route) => route.key === key) > MOST_ABOVE),
      ),
    [screen, key],
  );
  return isDeep;
}

interface FrameProps {
  stack: StackName;
  route: RouteProp<ParamListBase>;
  screen: Screen;
  children: ReactNode;
}

export function ScreenFrame({ stack, route, screen, children }: FrameProps) {
  const [navigation] = useState(() => navigationOf(stack, route.key, screen));
  const value = useMemo(
    () => ({ navigation, route: { name: route.name, params: { ...route.params } } }),
    [navigation, route],
  );
  const hasRendered = useHasRendered();
  const isVisited = useIsVisited(screen);
  const isDeep = useIsDeep(screen, route.key);
  const broken = (
    <Wrapper>
      <KorPrimaryHeader label="" back={screen.canGoBack()} />
      <View style={styles.middle}>
        <TryAgain />
      </View>
    </Wrapper>
  );
  return (
    <ScreenProvider value={value}>
      <DeepContext value={isDeep}>
        <Boundary fallback={broken}>
          <Suspense>
            {hasRendered && isVisited && (
              <>
                {children}
                <Drawn />
              </>
            )}
          </Suspense>
        </Boundary>
      </DeepContext>
    </ScreenProvider>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
