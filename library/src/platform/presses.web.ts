/** The toolkit makes all that can be pressed a stop of the keyboard. */
const PRESSABLE = 'button, [tabindex="0"]';
const FIELD = 'input, textarea, select';

/** A finger that rests longer wants something else, in milliseconds. */
const LONGEST = 500;

/** The finger on the screen, unless it moves, or only stops a moving page. */
let finger: TouchEvent | undefined;
addEventListener('touchstart', (event) => {
  finger = event.cancelable && event.touches.length === 1 ? event : undefined;
});
addEventListener('touchmove', () => {
  finger = undefined;
});

// A browser plays a mouse after each touch before it tells of a press. What is pressed by a finger answers without
// it, unless a field has the focus: the mouse takes it away.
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

/** Presses that come so close, in milliseconds and in pixels, are one for the shopper. */
const TWICE = 300;
const NEAR = 30;

interface Press {
  at: number;
  x: number;
  y: number;
  on: Element | null;
}
let press: Press | undefined;
let last: Press | undefined;

addEventListener(
  'pointerdown',
  ({ timeStamp: at, clientX: x, clientY: y, target }) => {
    press = { at, x, y, on: (target as Element).closest(PRESSABLE) };
  },
  true,
);

// The second of two presses was meant for what the first one met. Where that has gone, a new page takes none.
addEventListener(
  'click',
  (event) => {
    if (!press || !event.detail) return; // by keyboard
    const isSecond =
      last && press.at - last.at < TWICE && Math.hypot(press.x - last.x, press.y - last.y) < NEAR;
    if (isSecond && last?.on?.checkVisibility() === false) {
      last.at = press.at;
      event.preventDefault();
      event.stopImmediatePropagation();
    } else last = press;
  },
  true,
);
