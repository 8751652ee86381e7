/** Two presses within this many milliseconds and pixels are a double tap. */
const MAX_TIME = 300;
const MAX_DISTANCE = 30;

interface Press {
  at: number;
  x: number;
  y: number;
}

/** Whether a press is the second one of a double tap. */
export const isDoubleTap = (press: Press, last?: Press) =>
  !!last && press.at - last.at < MAX_TIME && Math.hypot(press.x - last.x, press.y - last.y) < MAX_DISTANCE;
