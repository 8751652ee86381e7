import { pressBack } from 'brisalde/platform/backButton.web';
import { container } from './navigation';

/** The history's entry above the page itself. While it is there, the back button can be caught. */
const CATCH = 'catch';

function goBack() {
  if (pressBack()) return true;
  if (!container.canGoBack()) return false;
  container.goBack();
  return true;
}

/** The browser's back button does what a phone's does; the address stays as it is. */
export function followBrowserBack() {
  const arm = () => {
    if (history.state !== CATCH) history.pushState(CATCH, '');
  };
  const onMove = ({ state }: PopStateEvent) => {
    if (state === CATCH) return;
    if (goBack()) arm();
    else history.back();
  };
  // Browsers pass over entries that a page adds without having been touched. Touches in a frame are no clicks here.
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
