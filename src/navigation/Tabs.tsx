import type { ParamListBase } from '@react-navigation/native';
import { IS_BROWSER } from 'brisalde/platform/device';
import { whenUntouched } from 'brisalde/platform/whenUntouched';
import { until } from 'brisalde/state/store';
import { startTransition, useEffect, useState } from 'react';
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
 * The number of rendered tabs: the first immediately. When the home page stands and the shopper leaves it alone, the screens
 * that are usually opened next are loaded, and a browser renders the hidden tabs. A phone renders a tab in some 20 ms, soon
 * enough when it is opened.
 */
function useBuiltTabs() {
  const [built, setBuilt] = useState(1);
  useEffect(() => {
    function next() {
      loadNextScreens();
      if (IS_BROWSER && built < TAB_NAMES.length) startTransition(() => setBuilt(built + 1));
    }
    void until(() => !isHomeAwaited()).then(() => whenUntouched(next));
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
