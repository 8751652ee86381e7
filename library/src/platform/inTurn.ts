const last = new Map<string, Promise<unknown>>();

/** The browser's locks, which all its tabs share. Phones and old browsers have none. */
const locksOfTabs = () => (globalThis.navigator as Partial<Navigator> | undefined)?.locks;

/** Runs tasks with the same name one after the other, in a browser also those of its other tabs. */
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
 * Lets the other tabs of a browser know, until `end` settles, that the activity with this name goes on in this tab.
 * Resolves when they no longer see it.
 */
export const tellTabs = async (name: string, end: Promise<unknown>) =>
  void (await locksOfTabs()?.request(name, { mode: 'shared' }, () => end));

/** Whether an activity that `tellTabs` has announced goes on in any tab of the browser, this one included. */
export async function isActivityInAnyTab(name: string) {
  const { held = [] } = (await locksOfTabs()?.query()) ?? {};
  return held.some((lock) => lock.name === name);
}
