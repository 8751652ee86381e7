/** What comes anew, but as it was, stays the record that is known: nothing is drawn or stored again for it. */
export const unchanged = <Value>(known: Value, anew: Value) =>
  JSON.stringify(known) === JSON.stringify(anew) ? known : anew;
