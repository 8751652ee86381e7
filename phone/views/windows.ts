import type { Device, Platform } from '../device';
import { isMap, isModal, isText, isWebView, type View } from './view';

/**
 * The values of props and styles for which a phone needs no view of its own. With any other value it does.
 * `ViewShadowNode.cpp` of React Native has these rules.
 */
const USUAL: Record<string, unknown[]> = {
  collapsable: [true],
  pointerEvents: ['auto', 'box-none'],
  nativeID: [''],
  accessible: [false],
  accessibilityElementsHidden: [false],
  accessibilityViewIsModal: [false],
  importantForAccessibility: ['auto'],
  opacity: [1],
  transform: [],
  zIndex: [],
  elevation: [0],
  display: ['flex'],
  overflow: ['visible'],
  removeClippedSubviews: [false],
};

/**
 * Whether the phone has this view, with its children inside. Most views that only arrange others exist in React alone: the
 * phone puts their children into the view around them.
 */
const holdsChildren = ({ name, props }: View) =>
  name !== 'RCTView' ||
  Object.entries(props).some(([prop, value]) =>
    prop in USUAL ? !USUAL[prop].includes(value) : value && /^on(?!Layout)/.test(prop),
  );

/** A window, such as a sheet or a loader, or a map or a web page. Each would start anew if the phone moved it. */
interface Part {
  view: View;
  /** The tag of the native view that contains it. */
  holder: number;
  /** The tag of the window that contains it. */
  window?: number;
}
/** By their tags. */
export type Parts = ReadonlyMap<number, Part>;

function findParts(platform: Platform, views: readonly View[]): Parts {
  const parts = new Map<number, Part>();
  function look(view: View, holder: number, window?: number) {
    const { tag, name, props, children } = view;
    // An iPhone removes such a view, Android only hides it. Windows inside it stay open there.
    if (platform === 'ios' && props.display === 'none') return;
    // Android closes the windows of pages that lie below another, an iPhone doesn't.
    if (platform === 'android' && props.activityState === 0) return;
    if (isModal(view) || isMap(view) || isWebView(view)) parts.set(tag, { view, holder, window });
    const isStack = platform === 'android' && name === 'RNSScreenStack';
    for (const child of isStack ? children.slice(-1) : children)
      look(child, holdsChildren(view) ? tag : holder, isModal(view) ? tag : window);
  }
  for (const view of views) look(view, 0);
  return parts;
}

/** Opens and closes the phone's windows after the app has changed its views. Returns the new parts. */
export function updateWindows(device: Device, before: Parts, views: readonly View[]) {
  const isIOS = device.platform === 'ios';
  const after = findParts(device.platform, views);
  for (const [tag, { view, holder }] of after) {
    if (holder !== (before.get(tag)?.holder ?? holder))
      device.errors.add(`The phone takes this out of the page and puts it back: ${view.name}`);
  }
  for (const { view, window } of before.values()) {
    const endsWithOther = window !== undefined && !after.has(window) && !after.has(view.tag);
    if (isIOS && isModal(view) && endsWithOther)
      device.errors.add('An iPhone may close only the upper one of two windows that end together');
    if (isIOS && isModal(view) && !after.has(view.tag) && device.isPageClosing)
      device.errors.add(
        'An iPhone keeps a window, invisible, that ends while a page above it is moving away',
      );
  }

  device.windows = device.windows.filter((tag) => after.has(tag));
  for (const [tag, { view, window }] of after) {
    // An iPhone shows only the first of two windows that stand side by side.
    const isLost = isIOS && device.windows.some((other) => after.get(other)?.window === window);
    if (isModal(view) && !before.has(tag) && !isLost) device.windows = [...device.windows, tag];
  }
  return after;
}

/** What the app has drawn, and the phone that shows it. */
interface Screen {
  views: readonly View[];
  device: Device;
}

function* shown(views: readonly View[], withCovered = false): Generator<View> {
  for (const view of views) {
    // React Navigation keeps other tabs mounted, and in a stack the screens below the last.
    if (view.props.display === 'none' || (view.props.activityState === 0 && !withCovered)) continue;
    yield view;
    if (isText(view)) continue;
    const isStack = view.name === 'RNSScreenStack' && !withCovered;
    yield* shown(isStack ? view.children.slice(-1) : view.children, withCovered);
  }
}

/** The window that lies above the page. An iPhone keeps it in front of the pages that open after it. */
export function topWindow({ views, device }: Screen) {
  const all = [...shown(views, device.platform === 'ios')];
  const top = device.windows.findLast((window) => all.some(({ tag }) => tag === window));
  return all.find(({ tag }) => tag === top);
}

/** The views that a shopper can reach: those of the screen in front, or only those in the sheet while one is open. */
export const inFront = (screen: Screen) => shown(topWindow(screen)?.children ?? screen.views);

/** Whether a window of the app covers the alert. An iPhone shows alerts above all windows. */
export const isAlertCovered = ({ platform, windows, alert }: Device) =>
  platform === 'android' && windows.some((window) => !alert!.above.includes(window));
