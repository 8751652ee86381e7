import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { ScreenProvider } from 'brisalde/navigation';
import { startTransition, Suspense, useEffect, useMemo, useState, type ReactNode } from 'react';
import { navigationOf } from './navigation';
import type { StackName } from './routes';
import { ScreenBoundary } from './ScreenBoundary';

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
  return (
    <ScreenProvider value={value}>
      <ScreenBoundary>
        <Suspense>
          {isAnswered && (
            <>
              {children}
              <Drawn />
            </>
          )}
        </Suspense>
      </ScreenBoundary>
    </ScreenProvider>
  );
}
