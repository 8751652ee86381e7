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
 * Makes `isActivityInAnyTab` return true for this name in all tabs of the browser until `end` settles, and then
 * resolves. Does nothing on phones and in old browsers.
 */
export const announceActivity = async (name: string, end: Promise<unknown>) =>
  void (await locksOfTabs()?.request(name, { mode: 'shared' }, () => end));

/** Whether the activity with this name goes on in any tab of the browser, this one included. */
export async function isActivityInAnyTab(name: string) {
  const { held = [] } = (await locksOfTabs()?.query()) ?? {};
  return held.some((lock) => lock.name === name);
}
