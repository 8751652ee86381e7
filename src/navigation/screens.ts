import type { ComponentType } from 'react';
import type { RouteName, StackName } from './routes';

/**
 * The screen of each route, loaded when it is first opened: `Basket: lazy(() => import(...))`. A route that
 * shows another screen in one stack has a row of its own for it: `'Basket/SelectCity'`.
 */
export const SCREENS: Partial<Record<RouteName | `${StackName}/${RouteName}`, ComponentType>> = {};
