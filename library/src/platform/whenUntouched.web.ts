import { whenIdle } from './whenIdle';

let lastTouch = -Infinity;
const touched = () => void (lastTouch = performance.now());
for (const event of ['pointerdown', 'pointermove', 'wheel', 'scroll', 'keydown'])
  globalThis.addEventListener?.(event, touched, { capture: true, passive: true });

/**
 * Calls back when the browser is idle and the shopper has left the page alone for `rest` milliseconds: what is rendered then
 * delays no frame.
 */
export function whenUntouched(callback: () => void, rest = 1000) {
  whenIdle(() => {
    const wait = lastTouch + rest - performance.now();
    if (wait > 0) setTimeout(whenUntouched, wait, callback, rest);
    else callback();
  });
}
