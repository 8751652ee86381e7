import { pressBack } from 'brisalde/platform/backButton.web';
import { container } from './navigation';

/**
 * The state of the history entry that is added above the page, so that the back button can be intercepted.
 */
const CATCH = 'catch';

function goBack() {
  if (pressBack()) return true;
  if (!container.canGoBack()) return false;
  container.goBack();
  return true;
}

/** Makes the browser's back button work like a phone's. The URL doesn't change. */
export function followBrowserBack() {
  const arm = () => {
    if (history.state !== CATCH) history.pushState(CATCH, '');
  };
  const onMove = ({ state }: PopStateEvent) => {
    if (state === CATCH) return;
    if (goBack()) arm();
    else history.back();
  };
  // Browsers skip history entries that were added without a user gesture. Touches in a frame don't count.
  const armIfTouched = () => navigator.userActivation?.isActive && arm();
  const stopFollowing = container.addListener('state', armIfTouched);
  addEventListener('click', arm, true);
  addEventListener('popstate', onMove);
  return () => {
    stopFollowing();
    removeEventListener('click', arm, true);
    removeEventListener('popstate', onMove);
  };
}
