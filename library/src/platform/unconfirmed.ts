let running = 0;

/** Whether an order or a booking has begun and its confirmation isn't open yet. */
export const isAnyUnconfirmed = () => running > 0;

/** Runs a function that sends an order or a booking. `isAnyUnconfirmed` returns true until it has ended. */
export async function untilConfirmed<Outcome>(act: () => Promise<Outcome>) {
  running += 1;
  try {
    return await act();
  } finally {
    running -= 1;
  }
}
