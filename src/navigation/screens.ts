import { Discover } from 'brisalde/screens/home/Discover';
import { lazy, type ComponentType } from 'react';
import type { RouteName, StackName } from './routes';

/**
 * The screen of each route, loaded when it is first opened: `Basket: lazy(() => import(...))`. Only the home
 * page comes with the app. A route that shows another screen in one stack has a row of its own for it:
 * `'Basket/SelectCity'`.
 */
export const SCREENS: Partial<Record<RouteName | `${StackName}/${RouteName}`, ComponentType>> = {
  AppTracking: lazy(() => import('../screens/tracking/AppTracking')),
  Discover,
  Onboarding: lazy(() => import('../screens/onboarding/Onboarding')),
  SelectionPage: lazy(() => import('../screens/selection/SelectionPage')),
  ErrorPage: lazy(() => import('brisalde/screens/status/ErrorPage')),
  MaintenancePage: lazy(() => import('brisalde/screens/status/MaintenancePage')),
  ConnectionStatus: lazy(() => import('brisalde/screens/status/ConnectionStatus')),
  ForceUpdate: lazy(() => import('brisalde/screens/status/ForceUpdate')),
  Settings: lazy(() => import('brisalde/screens/settings/Settings')),
  SettingPage: lazy(() => import('brisalde/screens/settings/Settings')),
  EnvSwitch: lazy(() => import('brisalde/screens/settings/EnvSwitch')),
  Notifications: lazy(() => import('brisalde/screens/settings/Notifications')),
};
