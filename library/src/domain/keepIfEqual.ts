/** Returns the known value when the new one is equal, so that nothing is rendered or stored again for it. */
export const keepIfEqual = <Value>(known: Value, anew: Value) =>
  JSON.stringify(known) === JSON.stringify(anew) ? known : anew;
