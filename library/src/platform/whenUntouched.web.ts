import { whenIdle } from './whenIdle';

/** Milliseconds after the last touch, scroll event or key. */
const REST = 1000;
let lastTouch = -REST;
const touched = () => void (lastTouch = performance.now());
for (const event of ['pointerdown', 'pointermove', 'wheel', 'scroll', 'keydown'])
  globalThis.addEventListener?.(event, touched, { capture: true, passive: true });

/** Calls back when the browser is idle and the shopper leaves the page alone: what is rendered then delays no frame. */
export function whenUntouched(callback: () => void) {
  whenIdle(() => {
    const wait = lastTouch + REST - performance.now();
    if (wait > 0) setTimeout(whenUntouched, wait, callback);
    else callback();
  });
}
