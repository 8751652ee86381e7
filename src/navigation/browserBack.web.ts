import { pressBack } from 'brisalde/platform/backButton.web';
import { container } from './navigation';

/** The number of history entries above the page. Each press of the back button uses one up, so that the app can handle it. */
const GUARD_ENTRIES = 10;

/** The state of a guard entry is its number. The page's own entry has none. */
const numberIn = (state: unknown) => Number(state) || 0;

function goBack() {
  if (pressBack()) return true;
  if (!container.canGoBack()) return false;
  container.goBack();
  return true;
}

/** Ends the app's own transition at once, because the browser has already shown one for its back gesture. */
const skipTransition = () =>
  requestAnimationFrame(() => {
    for (const move of document.getAnimations()) if (move instanceof CSSTransition) move.finish();
  });

/** Makes the browser's back button work like a phone's. The URL doesn't change. */
export function followBrowserBack() {
  let current = numberIn(history.state);
  const addGuardEntries = () => {
    while (current < GUARD_ENTRIES) history.pushState(++current, '');
  };
  const onMove = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    const isForward = numberIn(state) > current;
    current = numberIn(state);
    if (isForward) return;
    if (hasUAVisualTransition) skipTransition();
    // If there is nothing to go back to: first to the page's own entry, and from there out of the app.
    if (!goBack()) history.go(-current || -1);
    // All entries are used up. New ones would need a click, but those that the browser keeps for its forward button don't.
    else if (!current) history.go(GUARD_ENTRIES);
  };
  // Clicks add the entries, several at once. If the page added one after each press of the back button, Chrome would skip all
  // of them at the next press, and leave the app. The page gets no event for a click in a frame. If such a click opens a
  // screen, the entries are added when the navigation state changes.
  const addEntriesIfTouched = () => !current && navigator.userActivation?.isActive && addGuardEntries();
  const stopFollowing = container.addListener('state', addEntriesIfTouched);
  addEventListener('click', addGuardEntries, true);
  addEventListener('popstate', onMove);
  return () => {
    stopFollowing();
    removeEventListener('click', addGuardEntries, true);
    removeEventListener('popstate', onMove);
  };
}
