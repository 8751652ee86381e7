import {
  createNavigationContainerRef,
  StackActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { appNavigation, type Moves, type Navigation } from 'brisalde/navigation';
import { moved, type Move } from './moves';
import type { StackName } from './routes';

/** React Navigation as a whole: all that is open. */
export const container = createNavigationContainerRef<ParamListBase>();

/** What is asked for before the first screen stands is done then. */
function whenReady(action: (root: NavigationState) => void) {
  const root = container.isReady() && container.getRootState();
  if (root) return action(root);
  const stop = container.addListener('ready', () => {
    stop();
    whenReady(action);
  });
}

const move = (step: Move) =>
  whenReady((root) => {
    const next = moved(root, step);
    if (next !== root) container.resetRoot(next as NavigationState);
  });

const movesFrom = (from?: StackName): Moves => ({
  navigate: (route, params) => move({ from, route, params }),
  push: (route, params) => move({ from, route, params, again: true }),
  reset: (route) => whenReady(() => container.resetRoot({ routes: [{ name: route }] })),
});

appNavigation.replace(movesFrom());

interface Place {
  navigation: Pick<NavigationProp<ParamListBase>, 'getState'>;
  route: { key: string };
}

/** Whether a screen or tab is the one in front of its own kind, whatever covers them all. */
export function isInFront({ navigation, route }: Place) {
  const { routes, index } = navigation.getState();
  return routes[index].key === route.key;
}

/** The navigation of one screen, known by its key. A screen that is closed already closes nothing more. */
export function navigationOf(
  stack: StackName,
  key: string,
  screen: NavigationProp<ParamListBase>,
): Navigation {
  const inStack = <Action extends object>(action: Action) => ({ ...action, target: screen.getState().key });
  const pop = (screens: number) => screen.dispatch(inStack(StackActions.pop(screens)));
  return {
    ...movesFrom(stack),
    goBack: () => (screen.getState().routes[0].key === key ? screen.goBack() : pop(1)),
    pop,
    popToTop: () => screen.dispatch(inStack(StackActions.popToTop())),
    setParams: (params) => screen.setParams(params),
    isFocused: () => screen.isFocused(),
    on: (event, listener) => screen.addListener(event, listener),
  };
}
