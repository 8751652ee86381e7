import { pressBack } from 'brisalde/platform/backButton.web';
import { container } from './navigation';

/**
 * The state of the history entry that is added above the page, so that the back button can be intercepted.
 */
const GUARD_STATE = 'catch';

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
  const addGuardEntry = () => {
    if (history.state !== GUARD_STATE) history.pushState(GUARD_STATE, '');
  };
  const onMove = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    if (state === GUARD_STATE) return;
    if (hasUAVisualTransition) skipTransition();
    if (goBack()) addGuardEntry();
    else history.back();
  };
  // Browsers skip history entries that are added without a user gesture, so clicks add them. The page gets no event for a
  // click in a frame. If such a click opens a screen, the entry is added when the navigation state changes.
  const addGuardEntryIfTouched = () => navigator.userActivation?.isActive && addGuardEntry();
  const stopFollowing = container.addListener('state', addGuardEntryIfTouched);
  addEventListener('click', addGuardEntry, true);
  addEventListener('popstate', onMove);
  return () => {
    stopFollowing();
    removeEventListener('click', addGuardEntry, true);
    removeEventListener('popstate', onMove);
  };
}
