let running = 0;

/** Whether an order or a booking is on its way whose confirmation isn't open yet. */
export const isAnyUnconfirmed = () => running > 0;

/** Sends an order or a booking, up to its confirmation. */
export async function untilConfirmed<Outcome>(act: () => Promise<Outcome>) {
  running += 1;
  try {
    return await act();
  } finally {
    running -= 1;
  }
}
