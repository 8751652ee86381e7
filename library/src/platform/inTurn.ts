const last = new Map<string, Promise<unknown>>();

/** Phones and old browsers have none. */
const locksOfTabs = () => (globalThis.navigator as Partial<Navigator> | undefined)?.locks;

/** Runs tasks of the same name one after the other; in a browser those of all its tabs. */
export function inTurn<Answer>(name: string, task: () => Promise<Answer>): Promise<Answer> {
  const locks = locksOfTabs();
  if (locks) return locks.request(name, task) as Promise<Answer>;
  const turn = (last.get(name) ?? Promise.resolve()).then(task);
  last.set(
    name,
    turn.catch(() => undefined),
  );
  return turn;
}

/**
 * Lets the other tabs of a browser know what goes on in this one until `end`. Resolves when they no longer see it.
 */
export const tellTabs = async (name: string, end: Promise<unknown>) =>
  void (await locksOfTabs()?.request(name, { mode: 'shared' }, () => end));

/** Whether that goes on in a tab of the browser. */
export async function isInAnyTab(name: string) {
  const { held = [] } = (await locksOfTabs()?.query()) ?? {};
  return held.some((lock) => lock.name === name);
}
