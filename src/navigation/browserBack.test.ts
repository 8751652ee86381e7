import { expect, test, vi } from 'vitest';
import { followBrowserBack } from './browserBack';

const pages = ['Discover'];
vi.mock('./navigation', () => ({
  container: { canGoBack: () => pages.length > 1, goBack: () => pages.pop(), addListener: () => () => {} },
}));

/**
 * A tab that shows the app, opened from another site. As in Chrome, the back button skips all entries of the app as soon as it
 * has added one without a new click.
 */
function openTab() {
  const entries: unknown[] = [null];
  const listeners: Record<string, (event: object) => void> = {};
  let at = 0;
  let isTouched = false;
  let isSkipped = false;
  function go(steps: number) {
    at += steps;
    if (at >= 0) listeners.popstate({ state: entries[at] });
  }
  vi.stubGlobal(
    'addEventListener',
    (name: string, listener: () => void) => void (listeners[name] = listener),
  );
  vi.stubGlobal('history', {
    get state() {
      return entries[at];
    },
    pushState(state: unknown) {
      isSkipped ||= !isTouched;
      entries.splice(++at, Infinity, state);
    },
    back: () => go(-1),
    go,
  });
  return {
    hasLeft: () => at < 0,
    click() {
      [isTouched, isSkipped] = [true, false];
      listeners.click({});
    },
    pressBack() {
      isTouched = false;
      go(isSkipped ? -at - 1 : -1);
    },
  };
}

test('several presses of the back button return through the pages of the app, and only the last one leaves it', () => {
  const tab = openTab();
  followBrowserBack();
  for (let page = 1; page <= 25; page++) {
    tab.click();
    pages.push(`Product ${page}`);
  }
  while (pages.length > 1) {
    const [before] = pages.slice(-2);
    tab.pressBack();
    expect([pages.at(-1), tab.hasLeft()]).toEqual([before, false]);
  }
  tab.pressBack();
  expect(tab.hasLeft()).toBe(true);
});
