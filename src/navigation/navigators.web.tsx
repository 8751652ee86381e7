import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import {
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { useReducedMotion } from 'brisalde/platform/accessibility';
import { whenPainted } from 'brisalde/platform/accessibility.web';
import { isRTL } from 'brisalde/platform/direction';
import { coveredPageStyle } from 'brisalde/platform/outOfSight';
import { lightTheme } from 'brisalde/theme/palettes';
import { memo, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

// Replaces the views of React Navigation, whose headers aren't needed in a browser and would enlarge the bundle.
// The transitions between the pages are CSS only.

type Options = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  NavigationState,
  object,
  EventMapBase,
  unknown
>;

/** Whether no visible element has the focus. */
function isFocusLost() {
  const { activeElement } = document;
  return activeElement === document.body || !!activeElement?.closest('[aria-hidden="true"]');
}

const appTitle = document.title;
/** Whether the shopper has left a page. */
let hasMoved = false;
/** Waits for the heading of the page in front. */
let headingObserver: MutationObserver | undefined;

/**
 * Tells screen readers about the page in front: its first heading becomes the title of the document, and gets the focus
 * unless a visible element has it. The first page after the start doesn't take the focus.
 */
function announcePage(scene: HTMLElement) {
  if (scene.closest('[aria-hidden="true"]')) return; // The tab of this page is not in front.
  const isFirst = !hasMoved;
  headingObserver?.disconnect();
  document.title = appTitle;
  const introduce = () => {
    const headings = [...scene.querySelectorAll('h1')];
    const heading = headings.find((each) => !each.closest('[aria-hidden="true"]'));
    const name = heading?.ariaLabel || heading?.textContent;
    if (!heading || !name) return;
    headingObserver?.disconnect();
    document.title = `${name} – ${appTitle}`;
    if (isFirst || !isFocusLost()) return;
    heading.tabIndex = -1;
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  };
  headingObserver = new MutationObserver(introduce);
  headingObserver.observe(scene, { childList: true, characterData: true, subtree: true });
  introduce();
}

/**
 * Restores the focus to the element that had it when the screen was left, unless another visible element has
 * it.
 */
function useFocusReturn(isInFront: boolean) {
  const view = useRef<View>(null);
  const lastFocused = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    if (!isInFront) return;
    const scene = view.current as unknown as HTMLElement;
    const cancel = whenPainted(() => {
      if (isFocusLost()) lastFocused.current?.focus({ preventScroll: true });
      announcePage(scene);
    });
    return () => {
      cancel();
      hasMoved = true;
      const focused = scene.querySelector<HTMLElement>(':focus:not(input, textarea)'); // focusing a text field would open the keyboard
      lastFocused.current = focused ?? undefined;
    };
  }, [isInFront]);
  return view;
}

interface SceneProps {
  descriptor: { render(): ReactNode };
  isInFront: boolean;
  /** The screen slides in when it is opened. */
  isSliding?: boolean;
  /** The screen above slides in. This screen moves aside, and returns when the screen above is closed. */
  isAside?: boolean;
}

/** Hidden screens stay mounted behind the visible one. */
const Scene = memo(function Scene({ descriptor, isInFront, isSliding, isAside }: SceneProps) {
  const view = useFocusReturn(isInFront);
  return (
    <View
      ref={view}
      aria-hidden={!isInFront}
      style={[
        styles.scene,
        !isInFront && styles.behind,
        isSliding && styles.sliding,
        isAside && styles.aside,
      ]}
    >
      {descriptor.render()}
    </View>
  );
});

function StackNavigator(options: Options) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, options as never);
  const isStill = useReducedMotion();
  const slides = state.routes.map(({ key }, index) => {
    const { animation } = descriptors[key].options as NativeStackNavigationOptions;
    return !isStill && index > 0 && animation === 'default';
  });
  return render(
    <View style={styles.whole}>
      {state.routes.map(({ key }, index) => (
        <Scene
          key={key}
          descriptor={descriptors[key]}
          isInFront={index === state.index}
          isSliding={slides[index]}
          isAside={slides[index + 1]}
        />
      ))}
    </View>,
  );
}

function TabNavigator({
  tabBar,
  ...options
}: Options & { tabBar: (props: Pick<BottomTabBarProps, 'state'>) => ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, options as never);
  const front = state.routes[state.index].key;
  const [visited, setVisited] = useState([front]);
  if (!visited.includes(front)) setVisited([...visited, front]);
  return render(
    <View style={styles.whole}>
      <View style={styles.whole}>
        {state.routes.map(
          ({ key }) =>
            visited.includes(key) && (
              <Scene key={key} descriptor={descriptors[key]} isInFront={key === front} />
            ),
        )}
      </View>
      {tabBar({ state })}
    </View>,
  );
}

/** The pages of the app have no URLs of their own, so React Navigation's code for URLs isn't needed. */
export { BaseNavigationContainer as NavigationContainer } from '@react-navigation/native';

export const createNativeStackNavigator = createNavigatorFactory(StackNavigator);
export const createBottomTabNavigator = createNavigatorFactory(TabNavigator);

const shifted = (percent: number) => ({ transform: [{ translateX: `${isRTL ? -percent : percent}%` }] });
const DURATION = '0.25s';

const styles = StyleSheet.create({
  whole: { flex: 1, overflow: 'hidden' },
  scene: {
    ...StyleSheet.absoluteFill,
    backgroundColor: lightTheme.app_background,
    transitionProperty: 'transform',
    transitionDuration: DURATION,
    transitionTimingFunction: 'ease-out',
  } as ViewStyle,
  behind: { ...coveredPageStyle, zIndex: -1 },
  sliding: {
    animationKeyframes: { from: shifted(100), to: shifted(0) },
    animationDuration: DURATION,
    animationTimingFunction: 'ease-out',
  } as ViewStyle,
  // The screen stays visible until the one above covers it.
  aside: {
    ...shifted(-15),
    transitionProperty: 'transform, content-visibility, visibility',
    transitionBehavior: 'allow-discrete',
  } as ViewStyle,
});
