import type { ParamListBase } from '@react-navigation/native';
import { whenIdle } from 'brisalde/platform/whenIdle';
import { until } from 'brisalde/state/store';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { openShop } from '../shell/shop';
import { createBottomTabNavigator } from './navigators';
import { loadNextScreens } from 'brisalde/components/later';
import { stackRoute, TAB_NAMES, TABS } from './routes';
import { screensOf, Stack } from './stack';
import { TabBar } from './TabBar';
import { isHomeAwaited } from 'brisalde/state/home';

const { Navigator, Screen } = createBottomTabNavigator<ParamListBase>();

const STACKS = TAB_NAMES.map((tab) => {
  const screens = screensOf(tab);
  return function TabStack() {
    // Measures the safe area of the stack, which excludes the lower edge: the tab bar covers that.
    return (
      <SafeAreaProvider>
        <Stack.Navigator initialRouteName={TABS[tab]}>{screens}</Stack.Navigator>
      </SafeAreaProvider>
    );
  };
});

/**
 * The number of rendered tabs: the first immediately, the hidden ones when the home page has been rendered
 * and the app is idle. Then the screens that are usually opened next are loaded.
 */
function useBuiltTabs() {
  const [built, setBuilt] = useState(1);
  useEffect(() => {
    const next = () => (built < TAB_NAMES.length ? setBuilt(built + 1) : loadNextScreens());
    void until(() => !isHomeAwaited()).then(() => whenIdle(next));
  }, [built]);
  return built;
}

/** The tab navigator. */
export function Tabs() {
  const built = useBuiltTabs();
  useEffect(openShop, []);
  return (
    <Navigator tabBar={({ state }) => <TabBar state={state} />} screenOptions={{ headerShown: false }}>
      {TAB_NAMES.map((tab, index) => (
        <Screen
          key={tab}
          name={stackRoute(tab)}
          component={STACKS[index]}
          options={{ lazy: index >= built }}
        />
      ))}
    </Navigator>
  );
}
