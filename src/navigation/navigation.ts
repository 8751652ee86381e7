import {
  createNavigationContainerRef,
  StackActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import type { RouteName } from 'brisalde/domain/routes';
import { appNavigation, type Moves, type Navigation } from 'brisalde/navigation';
import { stateAfter, storablePartOf, type Move } from './moves';
import type { StackName } from './routes';

export const container = createNavigationContainerRef<ParamListBase>();

/** Delays an action until the first screen has been rendered. */
function whenReady(action: (root: NavigationState) => void) {
  const root = container.isReady() && container.getRootState();
  if (root) return action(root);
  const stop = container.addListener('ready', () => {
    stop();
    whenReady(action);
  });
}

const move = (step: Move) =>
  whenReady((root) => container.resetRoot(stateAfter(root, step) as NavigationState));

/** Undefined before the app is rendered. */
const routeInFront = () => (container.isReady() ? container.getCurrentRoute() : undefined);
const screenInFront = () => routeInFront()?.key;

/** The screen that has just navigated. It may navigate several times in one event handler. */
let mover: string | undefined;

/**
 * Navigates for a screen if it is visible. Calls from a screen that the shopper has left are ignored, because
 * they come from late responses.
 */
function moveFor(screen: string | undefined, act: () => void) {
  if (screen) {
    const front = screenInFront();
    if (front && screen !== mover && screen !== front) return;
    mover = screen;
    setTimeout(() => {
      mover = undefined;
    });
  }
  act();
}

const movesFrom = (from?: StackName, screen?: string): Moves => ({
  navigate: (route, params) => moveFor(screen, () => move({ from, route, params })),
  push: (route, params) => moveFor(screen, () => move({ from, route, params, opensNewPage: true })),
  reset: (route) =>
    moveFor(screen, () => whenReady(() => container.resetRoot({ routes: [{ name: route }] }))),
});

appNavigation.replace({
  ...movesFrom(),
  pageInFront: () => routeInFront()?.name as RouteName | undefined,
  openPages: () => storablePartOf(container.getRootState()!),
  fromHere() {
    const screen = screenInFront();
    return { ...movesFrom(undefined, screen), isFocused: () => screen === screenInFront() };
  },
});

/** The navigation functions for one screen. */
export function navigationOf(
  stack: StackName,
  key: string,
  screen: NavigationProp<ParamListBase>,
): Navigation {
  const inStack = <Action extends object>(action: Action) => ({ ...action, target: screen.getState().key });
  /** Whether the screen is still open: the first of two taps may have closed it. */
  const isOpen = () => screen.getState().routes.some((route) => route.key === key);
  const pop = (screens: number) => isOpen() && screen.dispatch(inStack(StackActions.pop(screens)));
  return {
    ...movesFrom(stack, key),
    goBack: () => moveFor(key, () => (screen.getState().routes[0].key === key ? screen.goBack() : pop(1))),
    pop: (screens) => moveFor(key, () => pop(screens)),
    popToTop: () => moveFor(key, () => screen.dispatch(inStack(StackActions.popToTop()))),
    isFocused: () => screen.isFocused(),
    on: (event, listener) =>
      event === 'wentBack'
        ? screen.addListener('beforeRemove', ({ data }) => {
            // `navigate`, `push` and `reset` replace the whole state. After any other action the shopper has gone back.
            if (data.action.type !== 'RESET') setTimeout(listener);
          })
        : screen.addListener(event, listener),
  };
}
