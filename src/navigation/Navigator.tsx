import { DefaultTheme, type NavigationState, type PartialState } from '@react-navigation/native';
import { Boundary } from 'brisalde/components/Boundary';
import { TryAgain } from 'brisalde/components/notices/TryAgain';
import { isRTL } from 'brisalde/platform/direction';
import { pagesBefore } from 'brisalde/platform/newVersion';
import { lightTheme } from 'brisalde/theme/palettes';
import { useEffect } from 'react';
import { followBrowserBack } from './browserBack';
import { container } from './navigation';
import { NavigationContainer } from './navigators';
import type { RouteName } from 'brisalde/domain/routes';
import { screensOf, Stack } from './stack';
import { Tabs } from './Tabs';

const SCREENS = [...screensOf('Startup'), ...screensOf('Root', { BottomNavigation: Tabs })];

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: lightTheme.app_background },
};

/**
 * The root navigator. It starts with the route that the start-up has selected, or with the pages that were open before a
 * restart for a new version.
 */
export function Navigator({ first }: { first: RouteName }) {
  const isShopOpen = first === 'BottomNavigation';
  useEffect(followBrowserBack, []);
  return (
    <Boundary fallback={<TryAgain />}>
      <NavigationContainer
        ref={container}
        initialState={
          (isShopOpen && (pagesBefore as PartialState<NavigationState>)) || { routes: [{ name: first }] }
        }
        direction={isRTL ? 'rtl' : 'ltr'}
        theme={theme}
        documentTitle={{ enabled: false }}
      >
        <Stack.Navigator>{SCREENS}</Stack.Navigator>
      </NavigationContainer>
    </Boundary>
  );
}
