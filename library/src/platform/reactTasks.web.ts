/** Milliseconds after a scroll event for which the page may still move. */
const MOVING_TIME = 200;

let lastMove = -Infinity;
const moved = () => void (lastMove = performance.now());
for (const event of ['touchmove', 'scroll'])
  globalThis.addEventListener?.(event, moved, { capture: true, passive: true });

// While a finger scrolls, Chromium runs the tasks of a page before it draws a frame. As long as React renders, there is
// then only one frame in 100 ms. Only tasks with the priority "background" wait for the frames. React's scheduler posts
// its tasks with `setImmediate` if that exists, so this defines one that sets the priority.
const { scheduler } = globalThis;
if (scheduler) {
  const post = (task: () => void) =>
    scheduler.postTask(task, {
      priority: performance.now() < lastMove + MOVING_TIME ? 'background' : 'user-visible',
    });
  Object.assign(globalThis, { setImmediate: post });
}
