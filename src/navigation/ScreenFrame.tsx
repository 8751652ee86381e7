import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { Boundary } from 'brisalde/components/Boundary';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { useAnswered } from 'brisalde/components/useAnswered';
import { ScreenProvider } from 'brisalde/navigation';
import { whenIdle } from 'brisalde/platform/whenIdle';
import { Wrapper } from 'brisalde/theme/text';
import { Suspense, useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellDrawn } from './firstDrawn';
import { navigationOf } from './navigation';
import type { StackName } from './routes';

function Drawn() {
  useEffect(() => void whenIdle(tellDrawn), []);
  return null;
}

interface FrameProps {
  stack: StackName;
  route: RouteProp<ParamListBase>;
  screen: NavigationProp<ParamListBase>;
  children: ReactNode;
}

/** The frame around every screen. */
export function ScreenFrame({ stack, route, screen, children }: FrameProps) {
  const [navigation] = useState(() => navigationOf(stack, route.key, screen));
  const value = useMemo(
    () => ({ navigation, route: { name: route.name, params: { ...route.params } } }),
    [navigation, route],
  );
  const isAnswered = useAnswered();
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
