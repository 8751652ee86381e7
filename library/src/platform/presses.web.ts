import { isDoubleTap } from './doubleTap';

/** react-native-web makes all pressable elements focusable. */
const PRESSABLE = 'button:enabled, [tabindex="0"]';
const FIELD = 'input, textarea, select';

/** The maximum duration of a tap in milliseconds. */
const MAX_TAP_DURATION = 500;

/** The current touch, unless it moves or stops a scrolling page. */
let finger: TouchEvent | undefined;
addEventListener('touchstart', (event) => {
  finger = event.cancelable && event.touches.length === 1 ? event : undefined;
});
addEventListener('touchmove', () => {
  finger = undefined;
});

const click = (element: Element, { clientX, clientY }: Pick<MouseEvent, 'clientX' | 'clientY'>) =>
  element.dispatchEvent(
    new MouseEvent('click', { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY }),
  );

// Browsers emulate mouse events before the click of a tap. Clicking immediately saves that delay, except when
// a field has the focus, which needs the mouse events to lose it.
addEventListener(
  'touchend',
  (event) => {
    const isShort = finger && event.timeStamp - finger.timeStamp < MAX_TAP_DURATION;
    const target = event.target as Element;
    if (!isShort || event.defaultPrevented || !target.closest(PRESSABLE)) return;
    if (target.matches(FIELD) || document.activeElement?.matches(FIELD)) return;
    event.preventDefault();
    click(target, event.changedTouches[0]);
  },
  { passive: false },
);

/** The area in which a press counts for an element has at least this width and height, even if the element is smaller. */
const MIN_PRESS_SIZE = 44;
/** Small elements are looked for at these distances from a press, in pixels, both horizontally and vertically. */
const SEARCH_DISTANCES = [-21, -14, -7, 0, 7, 14, 21];

/** How far a press lies outside an element, along one axis; Infinity if it is too far away to count for the element. */
function distance(press: number, start: number, end: number) {
  const outside = Math.max(start - press, press - end, 0);
  return outside > Math.max((MIN_PRESS_SIZE - (end - start)) / 2, 0) ? Infinity : outside;
}

/**
 * Whether an element can be pressed: only such elements have this cursor. `PRESSABLE` also matches scroll views,
 * because the keyboard can focus them.
 */
const hasPointerCursor = (element: Element) => getComputedStyle(element).cursor === 'pointer';

/** The small element for which a press beside it was meant, even if the press hit a larger element that contains it. */
function findIntendedElement({ target, clientX: x, clientY: y }: MouseEvent) {
  const hit = target as Element;
  if (hit.closest(`${FIELD}, [aria-disabled=true]`)) return undefined;
  const area = hasPointerCursor(hit) ? hit.closest('[tabindex]') : document.body;
  if (!area?.querySelector(PRESSABLE)) return undefined;
  let meant: Element | undefined;
  let least = Infinity;
  for (const right of SEARCH_DISTANCES) {
    for (const down of SEARCH_DISTANCES) {
      const element = document.elementFromPoint(x + right, y + down)?.closest(PRESSABLE);
      if (!element || element === area || !area.contains(element) || !hasPointerCursor(element)) continue;
      const box = element.getBoundingClientRect();
      const away = Math.hypot(distance(x, box.left, box.right), distance(y, box.top, box.bottom));
      if (away < least) [meant, least] = [element, away];
    }
  }
  return meant;
}

/**
 * Whether an element is still on the page in front. Pages behind it are hidden. Safari before version 17.4 lacks
 * `checkVisibility`.
 */
const isInSight = (element: Element) =>
  element.checkVisibility?.() ?? getComputedStyle(element).visibility === 'visible';

interface Press {
  at: number;
  x: number;
  y: number;
  on: Element | null;
  isTouch: boolean;
}
let press: Press | undefined;
let last: Press | undefined;

addEventListener(
  'pointerdown',
  ({ timeStamp: at, clientX: x, clientY: y, target, pointerType }) => {
    press = { at, x, y, on: (target as Element).closest(PRESSABLE), isTouch: pointerType === 'touch' };
  },
  true,
);

/** How far a pointer may move during a press, in pixels. */
const MAX_PRESS_MOVE = 10;

/**
 * The pressed element, if it is no longer below the pointer at the end of the press. A press ends the typing in a field, and
 * the error that then appears moves what is below.
 */
function findMovedElement({ on, x, y }: Press, { target, clientX, clientY }: MouseEvent) {
  if (!on || on.contains(target as Element) || !hasPointerCursor(on)) return undefined;
  if (Math.hypot(clientX - x, clientY - y) > MAX_PRESS_MOVE) return undefined;
  const box = on.getBoundingClientRect();
  const front = document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
  return on.contains(front) ? on : undefined;
}

// The second press of a double tap was meant for the same element as the first: when that element is gone, the press is
// ignored. A press beside a small element is passed on to that element, and one on an element that has moved away, too.
addEventListener(
  'click',
  (event) => {
    if (!press || !event.detail) return; // by keyboard
    // `detail` holds the number of consecutive clicks of a mouse, but not of taps.
    const isSecond = isDoubleTap(press, last) && (press.isTouch || event.detail > 1);
    if (isSecond && last?.on && !isInSight(last.on)) {
      last.at = press.at;
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    last = press;
    const meant = findMovedElement(press, event) ?? findIntendedElement(event);
    if (!meant) return;
    press.on = meant;
    event.preventDefault();
    event.stopImmediatePropagation();
    click(meant, event);
  },
  true,
);
