import { createContext, useContext, useEffect, useRef } from 'react';
import { replaceable } from '../replaceable';

export type RouteParams = Record<string, unknown>;

/** How to move on. Names are found from the calling screen outwards: its stack, the tabs, the root. */
export interface Moves {
  /** Opens a route; one that is open already is returned to, and the parameters are merged into its own. */
  navigate(route: string, params?: RouteParams): void;
  /** Opens a route above the present one, whether it is open already or not. */
  push(route: string, params?: RouteParams): void;
  /** Closes everything and starts anew with one route of the root. */
  reset(route: string): void;
}

/**
 * What a screen can do about its place among the others. Only the screen in front moves the shopper: for one that
 * was left meanwhile, because an answer came late, the moves do nothing.
 */
export interface Navigation extends Moves {
  /** Closes the screen. The first screen of a tab leads to the first tab. */
  goBack(): void;
  /** Closes the screen and those below it, so many in all. The first of the stack stays. */
  pop(screens: number): void;
  /** Returns to the first screen of the stack. */
  popToTop(): void;
  /** Merges parameters into those of the calling screen. */
  setParams(params: RouteParams): void;
  isFocused(): boolean;
  /** Calls back whenever the screen comes to the front or leaves it; answers the function that ends it. */
  on(event: 'focus' | 'blur', listener: () => void): () => void;
}

interface AppNavigation extends Moves {
  /** For what has to be asked first: the moves of the screen in front, which hold only as long as it stays there. */
  fromHere(): Moves & Pick<Navigation, 'isFocused'>;
}

const nowhere = { navigate() {}, push() {}, reset() {}, isFocused: () => true };

/**
 * For code that is no screen, and for what concerns the whole app: the screen in front counts as the caller, and
 * every move holds. The brand's navigator fills it.
 */
export const appNavigation = replaceable<AppNavigation>({ ...nowhere, fromHere: () => nowhere });

interface Screen {
  navigation: Navigation;
  route: { name: string; params: RouteParams };
}

const ScreenContext = createContext<Screen | undefined>(undefined);

/** The brand's navigator puts one around every screen. */
export const ScreenProvider = ScreenContext.Provider;

function useScreen() {
  const screen = useContext(ScreenContext);
  if (!screen) throw new Error('This part of the app is drawn outside a screen');
  return screen;
}

export const useNavigation = () => useScreen().navigation;
export const useRouteName = () => useScreen().route.name;

/** What the calling screen handed over. Nothing guarantees it: links and old callers pass what they like. */
export const useParams = <Params extends object>() => useScreen().route.params as Partial<Params>;

/** Runs each time the screen comes to the front, the first time included; what it answers runs when it leaves. */
export function useFocus(effect: () => void | (() => void)) {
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
  }, [navigation]);
}
