import { createContext, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { RouteName, RouteParams } from '../domain/routes';
// eslint-disable-next-line no-restricted-imports
import { onBackButton } from '../platform/backButton';
import { replaceable } from '../replaceable';

/** Opens routes. A route is looked up in the stack of the calling screen, then in the tabs, then in the root stack. */
export interface Moves {
  /**
   * Opens a route. If it is open already, and shows the same product, list or order, returns to it and merges the parameters
   * into its own.
   */
  navigate<Name extends RouteName>(route: Name, params?: RouteParams<Name>): void;
  /** Opens a route above the current one, even if it is open already. */
  push<Name extends RouteName>(route: Name, params?: RouteParams<Name>): void;
  /** Closes all screens and opens one route of the root stack. */
  reset(route: RouteName): void;
}

/**
 * The navigation of one screen. Its calls do nothing while another screen is in front, so that a late response doesn't take
 * the shopper away from what they have opened since.
 */
export interface Navigation extends Moves {
  /** Closes the screen. From the first screen of a tab it leads to the first tab. */
  goBack(): void;
  /** Closes this many screens, the calling one first. The first screen of the stack stays. */
  pop(screens: number): void;
  /** Returns to the first screen of the stack. */
  popToTop(): void;
  isFocused(): boolean;
  /**
   * Calls the listener whenever the screen gains or loses focus, or after the shopper has gone back from it. Returns the
   * function that unsubscribes it.
   */
  on(event: 'focus' | 'blur' | 'wentBack', listener: () => void): () => void;
}

interface AppNavigation extends Moves {
  /** The route of the visible page; undefined before the app is rendered. */
  pageInFront(): RouteName | undefined;
  /** All open pages, as the navigator can open them again after a restart. */
  openPages(): object;
  /**
   * For code that waits for a response: the navigation of the current screen. It does nothing once the shopper has left that
   * screen.
   */
  fromHere(): Moves & Pick<Navigation, 'isFocused'>;
}

const nowhere = { navigate() {}, push() {}, reset() {}, isFocused: () => true };

/** Navigation for code outside screens. It always takes effect. The brand's navigator provides it. */
export const appNavigation = replaceable<AppNavigation>({
  ...nowhere,
  pageInFront: () => undefined,
  openPages: () => ({}),
  fromHere: () => nowhere,
});

interface Screen {
  navigation: Navigation;
  route: { name: string; params: object };
}

const ScreenContext = createContext<Screen | undefined>(undefined);

/** The brand's navigator wraps every screen in it. */
export const ScreenProvider = ScreenContext.Provider;

/**
 * Whether so many screens lie above this one that it draws no pictures: those of a product page take up to 27 MB of a
 * phone's memory.
 */
export const DeepContext = createContext(false);

function useScreen() {
  const screen = useContext(ScreenContext);
  if (!screen) throw new Error('This part of the app is drawn outside a screen');
  return screen;
}

export const useNavigation = () => useScreen().navigation;
export const useRouteName = () => useScreen().route.name as RouteName;

/** The parameters with which the route was opened: `useParams<'ProductDetailsPage'>()`. */
export const useParams = <Name extends RouteName>() => useScreen().route.params as RouteParams<Name>;

/**
 * Runs the effect each time the screen gains focus, and the function that it returns when the screen loses focus. While the
 * screen has the focus, it runs again when `input` changes. Unlike `useIsInFront`, it doesn't render the component again.
 */
export function useFocusEffect(effect: () => void | (() => void), input?: unknown) {
  const navigation = useNavigation();
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  useEffect(() => {
    let leave = navigation.isFocused() ? latest.current() : undefined;
    const stops = [
      navigation.on('focus', () => {
        leave?.();
        leave = latest.current();
      }),
      navigation.on('blur', () => {
        leave?.();
        leave = undefined;
      }),
    ];
    return () => {
      for (const stop of stops) stop();
      leave?.();
    };
  }, [navigation, input]);
}

/** Whether the screen is in front. */
export function useIsInFront() {
  const navigation = useNavigation();
  const [isInFront, setInFront] = useState(() => navigation.isFocused());
  useFocusEffect(() => {
    setInFront(true);
    return () => setInFront(false);
  });
  return isInFront;
}

/** Whether a notice covers the whole app, with all its screens. */
export const CoveredContext = createContext(false);

/**
 * Handles presses of the back button, which would otherwise close the screen. It leaves them alone while another screen is in
 * front, or a notice covers the app. Of several components, the one that became active last handles the press.
 */
export function useBackButton(handle: () => void, isActive = true) {
  const screen = useContext(ScreenContext);
  const isCovered = useContext(CoveredContext);
  const press = useEffectEvent(() => {
    if (isCovered || screen?.navigation.isFocused() === false) return false;
    handle();
    return true;
  });
  useEffect(() => (isActive ? onBackButton(press) : undefined), [isActive]);
}
