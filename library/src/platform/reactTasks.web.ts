/** Milliseconds after a scroll event for which the page may still move. */
const MOVING = 200;

let lastMove = -Infinity;
const moved = () => void (lastMove = performance.now());
for (const event of ['touchmove', 'scroll'])
  globalThis.addEventListener?.(event, moved, { capture: true, passive: true });

// While a finger scrolls, Chromium runs a page's tasks before its frames, which then come every 100 ms as long as React
// renders. Only background tasks wait for the frames. React's scheduler posts its tasks with `setImmediate` where there is one.
const { scheduler } = globalThis;
if (scheduler) {
  const post = (task: () => void) =>
    scheduler.postTask(task, {
      priority: performance.now() < lastMove + MOVING ? 'background' : 'user-visible',
    });
  Object.assign(globalThis, { setImmediate: post });
}
