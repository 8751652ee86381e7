import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { Boundary } from 'brisalde/components/Boundary';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { ScreenProvider } from 'brisalde/navigation';
import { Wrapper } from 'brisalde/theme/text';
import { startTransition, Suspense, useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationOf } from './navigation';
import type { StackName } from './routes';

let tellDrawn: () => void;
/** Kept when the first screen of this run stands. */
export const firstDrawn = new Promise<void>((resolve) => {
  tellDrawn = resolve;
});

function Drawn() {
  useEffect(() => tellDrawn(), []);
  return null;
}

interface FrameProps {
  stack: StackName;
  route: RouteProp<ParamListBase>;
  screen: NavigationProp<ParamListBase>;
  children: ReactNode;
}

/** What stands around every screen. */
export function ScreenFrame({ stack, route, screen, children }: FrameProps) {
  const [navigation] = useState(() => navigationOf(stack, route.key, screen));
  const value = useMemo(
    () => ({ navigation, route: { name: route.name, params: { ...route.params } } }),
    [navigation, route],
  );
  // The page answers the press at once; what it holds follows, and holds nothing else up. A deferred value
  // would let it wait for all else that is drawn in transitions.
  const [isAnswered, setAnswered] = useState(false);
  useEffect(() => startTransition(() => setAnswered(true)), []);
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
      <Boundary fallback={broken}>
        <Suspense>
          {isAnswered && (
            <>
              {children}
              <Drawn />
            </>
          )}
        </Suspense>
      </Boundary>
    </ScreenProvider>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
