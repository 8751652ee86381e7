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

const move = (step: Move) => whenReady((root) => container.resetRoot(moved(root, step) as NavigationState));

/** It is known by its key. There is none before the app is drawn. */
const screenInFront = () => (container.isReady() ? container.getCurrentRoute()?.key : undefined);

/** The screen that has just moved the shopper: what it does at one press may take several moves. */
let mover: string | undefined;

/**
 * Moves the shopper for a screen while it is in front. For one that was left it does nothing: whatever it waited for
 * came too late.
 */
function moveFor(screen: string | undefined, act: () => void) {
  if (screen) {
    if (screen !== mover && screen !== screenInFront()) return;
    mover = screen;
    setTimeout(() => {
      mover = undefined;
    });
  }
  act();
}

const movesFrom = (from?: StackName, screen?: string): Moves => ({
  navigate: (route, params) => moveFor(screen, () => move({ from, route, params })),
  push: (route, params) => moveFor(screen, () => move({ from, route, params, again: true })),
  reset: (route) =>
    moveFor(screen, () => whenReady(() => container.resetRoot({ routes: [{ name: route }] }))),
});

appNavigation.replace({
  ...movesFrom(),
  fromHere() {
    const screen = screenInFront();
    return { ...movesFrom(undefined, screen), isFocused: () => screen === screenInFront() };
  },
});

/** The navigation of one screen. */
export function navigationOf(
  stack: StackName,
  key: string,
  screen: NavigationProp<ParamListBase>,
): Navigation {
  const inStack = <Action extends object>(action: Action) => ({ ...action, target: screen.getState().key });
  /** A second tap, which a busy phone hands on late, finds the screen closed. */
  const isOpen = () => screen.getState().routes.some((route) => route.key === key);
  const pop = (screens: number) => isOpen() && screen.dispatch(inStack(StackActions.pop(screens)));
  return {
    ...movesFrom(stack, key),
    goBack: () => moveFor(key, () => (screen.getState().routes[0].key === key ? screen.goBack() : pop(1))),
    pop: (screens) => moveFor(key, () => pop(screens)),
    popToTop: () => moveFor(key, () => screen.dispatch(inStack(StackActions.popToTop()))),
    isFocused: () => screen.isFocused(),
    on: (event, listener) => screen.addListener(event, listener),
  };
}
