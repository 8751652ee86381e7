/** react-native-web makes all pressable elements focusable. */
const PRESSABLE = 'button, [tabindex="0"]';
const FIELD = 'input, textarea, select';

/** The maximum duration of a tap in milliseconds. */
const LONGEST = 500;

/** The current touch, unless it moves or stops a scrolling page. */
let finger: TouchEvent | undefined;
addEventListener('touchstart', (event) => {
  finger = event.cancelable && event.touches.length === 1 ? event : undefined;
});
addEventListener('touchmove', () => {
  finger = undefined;
});

// Browsers emulate mouse events before the click of a tap. Clicking immediately saves that delay, except when
// a field has the focus, which needs the mouse events to lose it.
addEventListener(
  'touchend',
  (event) => {
    const isShort = finger && event.timeStamp - finger.timeStamp < LONGEST;
    const target = event.target as Element;
    if (!isShort || event.defaultPrevented || !target.closest(PRESSABLE)) return;
    if (target.matches(FIELD) || document.activeElement?.matches(FIELD)) return;
    event.preventDefault();
    const [{ clientX, clientY }] = event.changedTouches;
    const press = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    target.dispatchEvent(new MouseEvent('click', press));
  },
  { passive: false },
);

/** Presses within this many milliseconds and pixels count as one. */
const TWICE = 300;
const NEAR = 30;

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

// The second press of a double tap was meant for the same element. When that is gone, the press is ignored.
addEventListener(
  'click',
  (event) => {
    if (!press || !event.detail) return; // by keyboard
    const isNear =
      last && press.at - last.at < TWICE && Math.hypot(press.x - last.x, press.y - last.y) < NEAR;
    // `detail` holds the number of consecutive clicks of a mouse, but not of taps.
    const isSecond = isNear && (press.isTouch || event.detail > 1);
    if (isSecond && last?.on?.checkVisibility() === false) {
      last.at = press.at;
      event.preventDefault();
      event.stopImmediatePropagation();
    } else last = press;
  },
  true,
);
