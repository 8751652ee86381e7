import type { ParamListBase } from '@react-navigation/native';
import { whenUntouched } from 'brisalde/platform/whenUntouched';
import { until } from 'brisalde/state/store';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startBackgroundTasks } from '../shell/shop';
import { createBottomTabNavigator } from './navigators';
import { loadNextScreens } from 'brisalde/components/lazyComponent';
import { stackRoute, TAB_NAMES, TABS } from './routes';
import { screensOf, Stack } from './stack';
import { TabBar } from './TabBar';
import { isHomeAwaited } from 'brisalde/state/home';

const { Navigator, Screen } = createBottomTabNavigator<ParamListBase>();

const STACKS = TAB_NAMES.map((tab) => {
  const screens = screensOf(tab);
  return function TabStack() {
    // Measures the safe area inside the tab: above the tab bar, a page needs no margin at its lower edge.
    return (
      <SafeAreaProvider>
        <Stack.Navigator initialRouteName={TABS[tab]}>{screens}</Stack.Navigator>
      </SafeAreaProvider>
    );
  };
});

export function Tabs() {
  useEffect(startBackgroundTasks, []);
  useEffect(() => void until(() => !isHomeAwaited()).then(() => whenUntouched(loadNextScreens)), []);
  return (
    <Navigator tabBar={({ state }) => <TabBar state={state} />} screenOptions={{ headerShown: false }}>
      {TAB_NAMES.map((tab, index) => (
        <Screen key={tab} name={stackRoute(tab)} component={STACKS[index]} />
      ))}
    </Navigator>
  );
}
