const last = new Map<string, Promise<unknown>>();

/** Runs tasks of the same name one after the other; in a browser those of all its tabs. */
export function inTurn<Answer>(name: string, task: () => Promise<Answer>): Promise<Answer> {
  // Phones and old browsers have no locks.
  const locks = (globalThis.navigator as Partial<Navigator> | undefined)?.locks;
  if (locks) return locks.request(name, task) as Promise<Answer>;
  const turn = (last.get(name) ?? Promise.resolve()).then(task);
  last.set(
    name,
    turn.catch(() => undefined),
  );
  return turn;
}
