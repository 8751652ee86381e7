import type { ParamListBase } from '@react-navigation/native';
import { IS_IOS } from 'brisalde/platform/device';
import { lightTheme } from 'brisalde/theme/palettes';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { createNativeStackNavigator } from './navigators';
import type { RouteName } from 'brisalde/domain/routes';
import { ROUTES, type StackName } from './routes';
import { ScreenFrame } from './ScreenFrame';
import { SCREENS, type ScreenRoute } from './screens';

export const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * Creates React Navigation's screens for the routes of one stack. Call it once for each stack. A route can
 * have a nested navigator instead of a screen.
 */
export const screensOf = (stack: StackName, navigators: Partial<Record<RouteName, ComponentType>> = {}) =>
  Object.entries(ROUTES[stack]).map(([route, look]) => {
    const name = route as ScreenRoute;
    const navigator = navigators[name];
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={navigator ?? SCREENS[`${stack}/${name}`] ?? SCREENS[name]}
        options={{
          headerShown: false,
          gestureEnabled: look?.gesture,
          // Otherwise, since iOS 26, a swipe to the next picture goes back, too.
          fullScreenGestureEnabled: false,
          animation: look?.slides ? 'default' : 'none',
          contentStyle: styles.screen,
          // On an iPhone the screen sets the colour of the status bar, on Android `StatusBar` does. Only the update page
          // follows dark mode.
          statusBarStyle: IS_IOS ? (name === 'ForceUpdate' ? 'auto' : 'dark') : undefined,
        }}
        layout={
          navigator
            ? undefined
            : ({ route, navigation, children }) => (
                <ScreenFrame stack={stack} route={route} screen={navigation}>
                  {children}
                </ScreenFrame>
              )
        }
      />
    );
  });

const styles = StyleSheet.create({ screen: { backgroundColor: lightTheme.app_background } });
